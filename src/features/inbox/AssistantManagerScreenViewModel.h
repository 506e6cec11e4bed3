// The assistant manager's inbox: everything she has written, or what concerns the squad, the market or the facilities.
#pragma once

#include "AssistantManagerMessageRow.h"
#include "Fetching.h"
#include "LiveRows.h"
#include "ViewModels.h"
#include "inbox/IAssistantManagerRepository.h"
#include "main_loop.h"
#include "messages/TickMessages.h"
#include "notifications/NotificationClickHandler.h"

class AssistantManagerScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, filter)           // by its place in the list of filters; the first one shows everything
    SHOWN(QVariantList, unread)  // for each filter
    SHOWN_PART(LiveRowModel, messages)
    SHOWN_PART(Fetching, fetching)

public:
    AssistantManagerScreenViewModel(BaseScreenView& view, AssistantManagerState& inbox,
                                    IAssistantManagerRepository& repository, NotificationClickHandler& clicks,
                                    Navigator& navigator, Looks& looks, ILocalizer& texts,
                                    const Broker<TickMinuteEvent>& minute, MainLoop& loop, const Clock& clock);

    Task<> OnShown(std::any before);
    void OnClose() override;
    Q_INVOKABLE void choose(int next);
    Q_INVOKABLE void open(AssistantManagerMessageRow* row);

signals:
    void opened();  // anew: whoever comes back is where he was

private:
    using Message = std::shared_ptr<AssistantManagerMessage>;
    std::vector<Message> Listed() const;
    void See();
    Task<> Fetch();

    AssistantManagerStateData& inbox;
    IAssistantManagerRepository& repository;
    NotificationClickHandler& clicks;
    Navigator& navigator;
    Looks& looks;
    ILocalizer& texts;
    const Broker<TickMinuteEvent>& minute;
    MainLoop& loop;
    const Clock& clock;
    Reactive<Moment> now;
    Reactive<std::vector<Message>> listed;
    LiveRows<AssistantManagerMessageRow> messages;
    Fetching fetching{"The inbox", [this] { return Fetch(); }};
};
