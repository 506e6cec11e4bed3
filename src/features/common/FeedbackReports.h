// Where players' reports of errors go.
#pragma once

#include "files.h"
#include "ordered_map.h"

struct FeedbackReport {
    QString Title, Summary;
    OrderedMap<QString, OrderedMap<QString, QString>> Sections;
    template <class V> void Fields(V& v) { v("title", Title), v("summary", Summary), v("sections", Sections); }
};

class IFeedbackReports {
public:
    virtual ~IFeedbackReports() = default;
    virtual void Send(const FeedbackReport& report) = 0;
};

// Stands in for the makers' own service where there is none: a file for each report in the data folder.
class FeedbackReportFiles : public IFeedbackReports {
public:
    explicit FeedbackReportFiles(const DataFolder& folder) : folder(folder) {}
    void Send(const FeedbackReport& report) override;

private:
    const DataFolder& folder;
};
