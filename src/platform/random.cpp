#include "random.h"

#include <QUuid>
#include <QtEndian>
#include <stdexcept>

QString NewId() { return QUuid::createUuid().toString(QUuid::WithoutBraces); }

int GuidHash(const QString& id) {
    static const QRegularExpression marks("[-{}()]");
    QString digits = id;
    digits.remove(marks);
    const QUuid guid = QUuid::fromRfc4122(QByteArray::fromHex(digits.toLatin1()));
    if (guid.toString(QUuid::Id128) != digits.toLower()) throw std::invalid_argument("no id: " + id.toStdString());
    const quint32 middle = guid.data2 | quint32(guid.data3) << 16;
    return static_cast<int>(guid.data1 ^ middle ^ qFromLittleEndian<quint32>(guid.data4) ^
                            qFromLittleEndian<quint32>(guid.data4 + 4));
}
