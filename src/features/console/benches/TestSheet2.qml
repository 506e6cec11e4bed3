import QtQuick
import Goalward.Widgets

Label { text: "Sheet 2"; font: Theme.title; verticalAlignment: Text.AlignTop; objectName: "sheet" }
