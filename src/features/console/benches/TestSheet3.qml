import Goalward.Widgets

Label { text: "Sheet 3"; font: Theme.title; objectName: "sheet" }
