/*
 * Reads 124 integer properties, so a binding that calls this comes to depend on each.
 */
#include "shown.h"

void ReadMany() {
    static const auto* values = new QProperty<int>[124];
    for (int i = 0; i < 124; ++i) values[i].value();
}
