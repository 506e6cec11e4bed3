// Says that the connection is gone. It closes by itself once that is back.
#pragma once

#include "ViewModels.h"

class ReconnectionModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    explicit ReconnectionModalViewModel(BaseModalView& view) : BaseModalViewModel(view) {}
};
