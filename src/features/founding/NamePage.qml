import QtQuick
import Goalward.Founding
import Goalward.Widgets

// A question that is answered with a name, which goes up in large letters while it is being typed.
FoundingPage {
    id: page

    required property NameStep viewModel
    property alias label: entry.label

    step: viewModel
    ready: viewModel.ready

    NameEntry {
        id: entry
        width: parent.width
        text: page.viewModel.name
        maximumLength: 15
        rules: page.viewModel.rules
        onEdited: page.viewModel.edit(text)
        onFinished: page.viewModel.finish()
        onAccepted: page.viewModel.next()
    }
}
