// An advert between two screens: it counts down, pays, and can then be closed.
#pragma once

#include "HouseAdverts.h"
#include "ViewModels.h"
#include "main_loop.h"

class AdvertModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, sponsor)  // the first part of its texts' keys
    SHOWN(QString, stamp)
    SHOWN(int, secondsLeft)

public:
    static constexpr int seconds = 8;

    AdvertModalViewModel(BaseModalView& view, Navigator& navigator, HouseAdverts& adverts, MainLoop& loop);
    ~AdvertModalViewModel() override;

    Task<> OnCreated(QString placement);
    Q_INVOKABLE void close();

private:
    Task<> CountDown(QString placement);

    Navigator& navigator;
    HouseAdverts& adverts;
    MainLoop& loop;
};
