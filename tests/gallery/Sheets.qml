pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// Sheets over a page, with what stands in them: settings, a question, a choice, names.
Page {
    id: page

    property string kind: "settings"

    GameFrame {
        title: "Wold & Saltmarsh United Rovers Supporters' Club"
        note: "A note that has no room"
        grows: 1
        gained: "+125.4M"
        quality: 0
    }
    CoverSheet {
        visible: page.kind === "settings"
        head: "Einstellungen"
        title: "How the game behaves on this device"
        note: "Saved at once"
        cover: SideTabs { icon: "settings"; tabs: ["Game", "Data", "Notifications", "Other"]; foot: "Version 0.1.0" }
        Column {
            width: parent.width
            SettingRow {
                text: "Show player stats on the match report pitch"
                hint: "His figures stand below his name, however long the explanation of that may be in some languages"
                Toggle { checked: true }
            }
            SettingRow { text: "Delete the club"; HoldButton { text: "Hold to delete"; held: 0.4 } }
            SettingRow { text: "Delete the club"; HoldButton { text: "Hold to delete"; enabled: false } }
            RangeFilter {
                width: parent.width
                slider { from: 0; to: 100; label: "Rating"; minValue: 47 }
                values: [0, 45, 47, 47, 48, 70, 71, 72, 73, 73, 74, 100]
            }
        }
    }
    AskSheet {
        veiled: true
        visible: page.kind === "question"
        icon: "gavel"
        question: "Sell Jannis Papadimitropoulos-Vandenberghe?"
        message: "Until the auction ends he can't play for you, and nobody knows who will play in his place."
        buttons: [ActionButton { text: "Put up for auction" }, ActionButton { kind: "line"; text: "Keep him" }]
    }
    ClubPicker {
        visible: page.kind === "kits"
        kits: true
        title: "Your home kit"
        options: Sample.clubs
        choice: 5
        taken: 1
        takenText: "Away kit"
    }
    CoverSheet {
        visible: page.kind === "names"
        head: "A name"
        title: "How the club is called"
        NameEntry {
            width: parent.width
            label: "The club's name"
            text: "Wold & Saltmarsh United Rovers"
            rules: [{ text: "3 to 15 characters", state: 2 }, { text: "Letters, digits and spaces", state: 1 },
                { text: "Nobody else has this name", state: 0 }]
        }
    }
    QuickPlayer {
        visible: page.kind === "player"
        anchors { fill: parent; margins: Theme.px(Theme.snug ? 60 : 100) }
        name: "Jannis Papadimitropoulos-Vandenberghe"
        place: "Starter, 18 of 18"
        picture { rating: 100; place: "DMC"; marks: ["injury"] }
        states: [{ name: "Condition", value: "0%", share: 0, care: 2, action: "Restore", icon: "energy" },
            { name: "Morale", value: "Excellent", share: 1, care: 0, action: "", icon: "" }]
        ways: [["squad", "Profile", "All about him"], ["contract", "Contract", "125 days left"]]
    }
    MatchSheet {
        visible: page.kind === "match"
        board { home: Sample.clubs[3]; away: Sample.clubs[6]; homeGoals: 0; awayGoals: 0; status: "Full time" }
        tabs: ["Summary", "Rewards", "Figures", "Line-ups"]
        note: "League, Saturday 11 October, 24,870 at Lantern Lane"
        action: "Watch highlights"
        icon: "play"
        Notice { width: parent.width; text: "Nothing happened"; hint: "Not a goal, not a card." }
    }
    Toast { level: 2; icon: "warning"; text: "The line is down. Your club is safe, and the match goes on without you." }
}
