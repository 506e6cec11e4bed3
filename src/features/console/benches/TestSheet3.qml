import QtQuick
import Goalward.Widgets

Label { text: "Sheet 3"; font: Theme.title; verticalAlignment: Text.AlignTop; objectName: "sheet" }
