import Goalward.Cups
import Goalward.Widgets

// A match of a group, in a list that tells its date.
CupTie {
    required property GroupStageFixtureUI modelData
    required property ChampionsCup_GroupStagesViewModel viewModel

    objectName: "tie-" + modelData?.id
    height: Theme.px(92)
    dated: false
    tie: modelData
    own: viewModel.club
    onClicked: viewModel.openMatch(modelData.id)
    onClubTapped: club => viewModel.openClub(club.id)
}
