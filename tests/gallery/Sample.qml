pragma Singleton
import QtQuick

// Invented clubs and players for the gallery.
QtObject {
    readonly property var clubs: [
        { name: "Tarnmoor Athletic", short: "Tarnmoor", outline: "heater", pattern: "plain", charge: "pine",
            first: "#0f5843", second: "#f6b3c3", kit: "sash" },
        { name: "Port Sallow", short: "Port Sallow", outline: "round", pattern: "halves", charge: "anchor",
            first: "#20407f", second: "#f4d35e", kit: "halves" },
        { name: "Brackwater Town", short: "Brackwater", outline: "shield", pattern: "stripes", charge: "",
            first: "#8c1d2f", second: "#ffffff", kit: "stripes" },
        { name: "Vallorby Idrottsklubb 1907", short: "Vallorby", outline: "diamond", pattern: "cross", charge: "",
            first: "#f2b705", second: "#1b1b1b", kit: "chevron" },
        { name: "Hollin Ferry", short: "Hollin Ferry", outline: "pennant", pattern: "hoops", charge: "",
            first: "#2b6cb0", second: "#ffffff", kit: "hoops" },
        { name: "Wold & Saltmarsh United Rovers", short: "Wold & Saltmarsh", outline: "round", pattern: "cross",
            charge: "", first: "#ffffff", second: "#c8202f", kit: "pinstripes" },
        { name: "Ny", short: "Ny", outline: "plaque", pattern: "plain", charge: "", first: "#ffffff", second: "#fafafa",
            kit: "plain" }
    ]
    // One with a short name, one with the longest, one between.
    readonly property var players: [
        { name: "B. Li", about: "FC, 17 years", skin: 3, hair: 0, cut: 3, beard: 0, number: 9 },
        { name: "J. Papadimitropoulos-Vandenberghe", about: "DMC, condition 0%", skin: 0, hair: 2, cut: 6, beard: 1,
            number: 99 },
        { name: "T. Adekunle-Brandt", about: "AML, condition 58%", skin: 4, hair: 0, cut: 2, beard: 2, number: 10 }
    ]
}
