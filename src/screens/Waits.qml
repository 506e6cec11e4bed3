pragma Singleton
import QtQml

// How many things on the screen stand in place of what is still coming. They tell the player that he waits, so the
// loading spinner keeps out of their way.
QtObject {
    property int seen: 0
}
