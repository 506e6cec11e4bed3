import Goalward.Widgets

Label { text: "Sheet 2"; font: Theme.title; objectName: "sheet" }
