.pragma library

// Sets the events of one side out on three floors above or below the line, so that none covers another. Each brings x,
// where it belongs on the line, and two widths: `least` with its minute alone, `full` with its name. It gets its floor,
// the x of its stem, `left` where it stands before that, and the room that is left for its name.
const floors = 3, shortest = 60

function place(events, width, gap) {
    const rows = Array.from({ length: floors }, () => [])
    const end = row => row.length ? row[row.length - 1].start + row[row.length - 1].least + gap : 0
    for (const event of events) {
        // Later events stand nearer, so that few stems run through names.
        event.floor = floors - 1
        for (let i = floors - 2; i >= 0; --i)
            if (end(rows[i]) < end(rows[event.floor])) event.floor = i
        const row = rows[event.floor]
        event.left = event.x + event.least > width
        event.start = Math.max(event.left ? event.x - event.least : event.x, end(row))
        row.push(event)
    }
    for (const row of rows) {
        let limit = width
        for (const event of row.slice().reverse()) {
            event.start = Math.min(event.start, limit - event.least)
            limit = event.start - gap
        }
        name(row, width, gap)
    }
}

// In the second half names stand before their event where they can, for most happens late.
function name(row, width, gap) {
    let taken = 0
    row.forEach((event, i) => {
        const next = i + 1 < row.length ? row[i + 1].start - gap : width
        const wanted = event.full - event.least
        // Back to its place, where it made way for a name that stands on the other side.
        event.start = Math.min(event.start, Math.max(taken, event.left ? event.x - event.least : event.x))
        const before = event.start - taken - (event.left ? 0 : event.least)
        const after = event.left ? 0 : next - event.start - event.least
        const goesLeft = event.left || (before >= wanted && (event.x > width / 2 || after < wanted))
        const room = Math.min(wanted, goesLeft ? before : after)
        event.stem = event.left ? event.start + event.least : event.start
        event.left = goesLeft
        event.room = room < Math.min(wanted, shortest) ? 0 : room
        taken = gap + (goesLeft ? event.stem : event.start + event.least + event.room)
    })
}
