import QtQuick
import Goalward.Screens

// Lies where a page shows what it fetches. While that is empty it shows rows in the shape of what will come, or says
// what is missing and offers to try again.
Item {
    id: root

    required property Fetching fetching
    property bool empty: true       // nothing is there yet that the page could show
    property int rows: 6
    property bool plain: false      // on the paper of a sheet, or beside a cover
    property string text            // what is missing: "The squad can't be fetched"

    visible: empty && (fetching.loading || fetching.failed)

    Missing {
        anchors.fill: parent
        loading: root.empty && root.fetching.loading
        rows: root.rows
        failed: root.fetching.failed && !root.fetching.loading ? root.text : ""
        plain: root.plain
        onTapped: root.fetching.again()
    }
}
