pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Founding
import Goalward.Screens
import Goalward.Widgets

// The club as it stands, once more before it is signed for. Every line leads back to its question.
FoundingPage {
    id: page

    required property ClubCreationSummaryScreenViewModel viewModel
    readonly property Founding club: viewModel.founding

    step: viewModel
    isNumbered: false
    question: Texts.of("founding-summary-question")
    hint: Texts.of("founding-summary-hint")
    action: Texts.of("founding-summary-next")

    Column {
        width: parent.width
        Rectangle { width: parent.width; height: Theme.px(4); color: Theme.ink }
        Repeater {
            model: [
                { title: "manager", fact: page.club.manager, question: 0 },
                { title: "club", fact: page.club.club, question: 1 },
                { title: "ground", fact: page.club.ground, question: 1 },
                { title: "badge", fact: page.club.badge?.name ?? "", question: 2 },
                { title: "home", fact: page.club.home?.name ?? "", question: 3 },
                { title: "away", fact: page.club.away?.name ?? "", question: 3 }      // it follows from the home shirt
            ]
            DottedRow {
                required property var modelData
                width: parent.width
                text: Texts.of("founding-fact-" + modelData.title)
                fact: modelData.fact
                objectName: "fact-" + modelData.title
                onClicked: page.viewModel.change(modelData.question)
            }
        }
    }
}
