#include "random.h"

#include <QUuid>

QString NewId() { return QUuid::createUuid().toString(QUuid::WithoutBraces); }
