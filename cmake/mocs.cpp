// What moc wrote for the floor that this file is compiled with.
#include "../mocs_compilation.cpp"  // seen from the floor's own folder of generated headers
