pragma Singleton
import QtQuick

// Invented clubs for the gallery.
QtObject {
    readonly property var clubs: [
        { name: "Tarnmoor Athletic", short: "Tarnmoor", outline: "heater", pattern: "plain", charge: "pine", first: "#0f5843", second: "#f6b3c3", kit: "sash" },
        { name: "Port Sallow", short: "Port Sallow", outline: "round", pattern: "halves", charge: "anchor", first: "#20407f", second: "#f4d35e", kit: "halves" },
        { name: "Brackwater Town", short: "Brackwater", outline: "shield", pattern: "stripes", charge: "", first: "#8c1d2f", second: "#ffffff", kit: "stripes" },
        { name: "Vallorby Idrottsklubb 1907", short: "Vallorby", outline: "diamond", pattern: "cross", charge: "", first: "#f2b705", second: "#1b1b1b", kit: "chevron" },
        { name: "Hollin Ferry", short: "Hollin Ferry", outline: "pennant", pattern: "hoops", charge: "", first: "#2b6cb0", second: "#ffffff", kit: "hoops" }
    ]
}
