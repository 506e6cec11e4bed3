/*
 * Lays the cover under the wizard's pages, at z -1, and drops it at the first screen push after
 * the founding has finished.
 */
#include "FoundingStage.h"

#include <QQmlComponent>

FoundingStage::FoundingStage(PageEngine& engine, PageContainer& pages, Founding& founding,
                             const Broker<AfterScreenPushEvent>& screenPushed)
    : engine(engine), pages(pages), founding(founding), leaving(screenPushed.Subscribe([this](const auto&) {
          // The bare name would mean the constructor's parameter, which the lambda doesn't
          // capture.
          if (this->founding.finished) cover.reset();
      })) {}

void FoundingStage::Open() {
    QQmlComponent page(&engine, QUrl("qrc:/Goalward/Founding/FoundingStage.qml"));
    cover = Lay(page, {{"founding", QVariant::fromValue(&founding)}, {"z", -1}}, pages);
}
