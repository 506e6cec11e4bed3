import Goalward.Screens
import Goalward.Settings
import Goalward.Widgets

SettingsTab {
    id: page

    readonly property Settings_AccountViewModel account: viewModel as Settings_AccountViewModel

    FetchedArea {
        width: page.width
        height: page.height
        fetching: page.account.fetching
        empty: page.viewModel.rows.length === 0  // qmllint disable type
        rows: 3
        text: Texts.of("account-not-fetched")
        plain: true
    }
}
