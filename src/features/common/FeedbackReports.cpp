/*
 * Each report becomes a JSON file of its own under reports.
 */
#include "FeedbackReports.h"

#include "json.h"
#include "random.h"

void FeedbackReportFiles::Send(const FeedbackReport& report) {
    ReplaceFile(folder.File("reports/" + NewId() + ".json"), ToJsonText(report));
}
