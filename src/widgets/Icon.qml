import QtQuick
import "icons.js" as Icons

// One stamp of the icon font, named in tools/icons.py.
Text {
    property string name
    property real size: Theme.px(24)

    text: Icons.codes[name] || ""
    renderType: size > 64 ? Text.NativeRendering : Text.QtRendering     // which rounds the corners of large stamps
    font.family: Theme.iconFile.name
    font.pixelSize: Math.max(1, Math.round(size))
    color: Theme.ink
    width: Math.round(size)
    height: Math.round(size)
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    Accessible.ignored: true
}
