import QtQuick
import Goalward.Widgets

Label { text: "Sheet 1"; font: Theme.title; verticalAlignment: Text.AlignTop; objectName: "sheet" }
