import Goalward.Widgets

Label { text: "Sheet 1"; font: Theme.title; objectName: "sheet" }
