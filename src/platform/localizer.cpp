#include "localizer.h"

QString FillIn(const QString& text, const TextArguments& arguments) {
    QString filled;
    qsizetype at = 0;
    while (at < text.size()) {
        const auto open = text.indexOf('{', at), close = text.indexOf('}', open + 1);
        if (open < 0 || close < 0) break;
        const auto* value = arguments.Find(text.mid(open + 1, close - open - 1));
        filled += QStringView(text).mid(at, (value ? open : close + 1) - at);
        if (value) filled += value->toString();
        at = close + 1;
    }
    filled += QStringView(text).mid(at);
    return filled;
}
