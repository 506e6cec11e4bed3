#include "FoundingStage.h"

#include <QQmlComponent>

FoundingStage::FoundingStage(PageEngine& engine, PageContainer& pages, Founding& founding,
                             const Broker<AfterScreenPushEvent>& screenPushed)
    : engine(engine), pages(pages), founding(founding), leaving(screenPushed.Subscribe([this](const auto&) {
          if (this->founding.finished) cover.reset();
      })) {}

void FoundingStage::Open() {
    QQmlComponent page(&engine, QUrl("qrc:/Goalward/Founding/FoundingStage.qml"));
    const QVariantMap properties{{"founding", QVariant::fromValue(&founding)}, {"z", -1}};
    cover.reset(qobject_cast<QQuickItem*>(page.createWithInitialProperties(properties)));
    if (!cover) throw std::runtime_error(page.errorString().toStdString());
    FillParent(*cover, pages);
}
