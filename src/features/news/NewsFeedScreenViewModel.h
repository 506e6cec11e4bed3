// The news of the league, the newest first.
#pragma once

#include "Fetching.h"
#include "LiveRows.h"
#include "Navigator.h"
#include "NewsFeedMessageRow.h"
#include "ViewModels.h"
#include "inbox/INewsFeedRepository.h"
#include "inbox/NewsFeedHandler.h"
#include "main_loop.h"
#include "messages/TickMessages.h"
#include "one_at_a_time.h"

class NewsFeedScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, filter)    // by its place in the list of filters; the first one shows everything
    SHOWN(bool, loading)  // the names in the news
    SHOWN(bool, unnamed)  // there are stories, but no names for any of them
    SHOWN(NewsFeedMessageRow*, lead)
    SHOWN_PART(LiveRowModel, stories)  // below the lead
    SHOWN_PART(Fetching, fetching)

public:
    NewsFeedScreenViewModel(BaseScreenView& view, NewsFeedState& feed, INewsFeedRepository& repository,
                            NewsFeedHandler& handler, Navigator& navigator, ILocalizer& texts,
                            const Broker<TickMinuteEvent>& minute, MainLoop& loop, const Clock& clock);

    Task<> OnShown(std::any before);
    void OnClose() override;
    Q_INVOKABLE void open(NewsFeedMessageRow* row);
    Q_INVOKABLE void askAgain() { Print(listed).Detach(view.showingTasks); }

signals:
    void opened();  // anew: whoever comes back is where he was

private:
    using Message = std::shared_ptr<NewsFeedMessage>;
    using News = std::vector<Message>;
    News Listed() const;
    Task<> Print(News news);
    void Lay(News news);
    Task<> FillIn(Message message);
    Task<> Fetch();

    NewsFeedStateData& feed;
    INewsFeedRepository& repository;
    NewsFeedHandler& handler;
    Navigator& navigator;
    ILocalizer& texts;
    const Broker<TickMinuteEvent>& minute;
    MainLoop& loop;
    const Clock& clock;
    Reactive<Moment> now;
    Reactive<News> listed;
    std::shared_ptr<NewsFeedMessageRow> leading;
    LiveRows<NewsFeedMessageRow> stories;
    Turns prints;
    Fetching fetching{"The news", [this] { return Fetch(); }};
};
