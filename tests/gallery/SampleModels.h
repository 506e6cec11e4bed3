// What the gallery's smaller widgets show.
#pragma once

#include "../testing/TextTable.h"
#include "CountdownTimer.h"
#include "InputBox.h"
#include "ListPaginator.h"

class SampleModels : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(CountdownTimer* season MEMBER seasonEnd CONSTANT)
    Q_PROPERTY(CountdownTimer* offer MEMBER offerEnd CONSTANT)
    Q_PROPERTY(CountdownTimer* last MEMBER lastSeconds CONSTANT)
    Q_PROPERTY(ListPaginator* results MEMBER resultPages CONSTANT)
    Q_PROPERTY(InputBox* clubName MEMBER nameBox CONSTANT)

public:
    SampleModels();

private:
    // The countdowns and the frame source are built with references to these members, so the loop,
    // clock and texts must be declared before them. Members are destroyed in reverse order, so
    // what is referred to goes last.
    MainLoop loop;
    FrameSource frames{loop};
    Clock clock;
    TextTable texts;
    CountdownTimer season{loop, clock, texts}, offer{loop, clock, texts}, last{loop, clock, texts};
    ListPaginator results;
    InputBox clubName;
    // The properties hand out pointers, and these never change, as CONSTANT promises.
    CountdownTimer *seasonEnd = &season, *offerEnd = &offer, *lastSeconds = &last;
    ListPaginator* resultPages = &results;
    InputBox* nameBox = &clubName;
};
