/*
 * Splits a list of fields at its commas into trimmed names, in order.
 */
#include "fields.h"

#include <QString>

FieldNames::FieldNames(const char* declaration) {
    for (const QString& name : QString(declaration).split(',')) all.push_back(name.trimmed().toStdString());
}
