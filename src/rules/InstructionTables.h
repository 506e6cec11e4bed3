// The values of all instructions, with the keys of their titles and descriptions.
#pragma once

#include <cstdint>

namespace TacticsRules {

// Tackling is numbered from 3, not from 1. GetTitleKey looks a value up in the table of its kind
// and throws std::out_of_range when no row has it, so a 1 or 2 that is valid for passing fails
// here.
inline constexpr std::uint8_t TacklingStyleNormal = 3, TacklingStyleHard = 4, TacklingStyleAggressive = 5;
// The numbers run on without a gap, and each returns as the last digit of its title key:
// PassingStyleDirect is 3 and its title is "inst-passingstyleid-3".
inline constexpr std::uint8_t PassingStyleShort = 1, PassingStyleMixed = 2, PassingStyleDirect = 3,
                              PassingStyleLongBall = 4;
inline constexpr std::uint8_t TempoSlow = 1, TempoNormal = 2, TempoFast = 3;
// The same numbers as for the tempo, but a kind of its own. A bare 2 says nothing until it is
// paired with its InstructionType.
inline constexpr std::uint8_t WorkrateLow = 1, WorkrateNormal = 2, WorkrateHigh = 3;
inline constexpr std::uint8_t FormationFluidityLow = 1, FormationFluidityNormal = 2, FormationFluidityHigh = 3;
inline constexpr std::uint8_t BuildUpPlaySlow = 1, BuildUpPlayNormal = 2, BuildUpPlayFast = 3;
// On is the lower of the two. GetTitleKey adds CounterAttackOn to the number it gets, so its
// callers count from 0: 0 becomes 2, which is on, and 1 becomes 3, which is off.
inline constexpr std::uint8_t CounterAttackOn = 2, CounterAttackOff = 3;
inline constexpr std::uint8_t TimeWastingLow = 1, TimeWastingMedium = 2, TimeWastingHigh = 3;
// Shifted like the counter attack, but by SweeperKeeperOn: GetTitleKey turns 0 into 1, on, and 1
// into 2, off. Changing either number changes what a caller's 0 and 1 mean.
inline constexpr std::uint8_t SweeperKeeperOn = 1, SweeperKeeperOff = 2;
// These run 1, 2, 3 while their title keys end in 1, 3 and 5, so a key cannot be built from the
// value.
inline constexpr std::uint8_t WidthNarrow = 1, WidthNormal = 2, WidthWide = 3;
inline constexpr std::uint8_t MentalityVeryDef = 1, MentalityDef = 2, MentalityNormal = 3, MentalityAtt = 4,
                              MentalityVeryAtt = 5;
// The left flank comes before the right one here, whereas the columns of a formation count from
// the right flank.
inline constexpr std::uint8_t AttackingStyleMixed = 1, AttackingStyleBothFlanks = 2, AttackingStyleLeftFlank = 3,
                              AttackingStyleRightFlank = 4, AttackingStyleMiddle = 5;
inline constexpr std::uint8_t PressingOwnArea = 1, PressingOwnHalf = 2, PressingAllOver = 3;
inline constexpr std::uint8_t CreativityDisciplined = 1, CreativityNormal = 2, CreativityAdventurous = 3;
inline constexpr std::uint8_t ForwardsMixed = 1, ForwardsWorkIntoBox = 2, ForwardsShootOnSight = 3;
inline constexpr std::uint8_t MidfieldersMixed = 1, MidfieldersThroughBalls = 2, MidfieldersRunAtDefence = 3;
// The only one of the three attacking lines with a fourth choice; a 4 for forwards or midfielders
// finds no row.
inline constexpr std::uint8_t WingersMixed = 1, WingersOverlappingRuns = 2, WingersEarlyCrosses = 3,
                              WingersWorkIntoBox = 4;
// The highest line is 3, though the key of the normal one ends in 3 as well. Go by the value, not
// by the digit in the key.
inline constexpr std::uint8_t BacklineDeep = 1, BacklineNormal = 2, BacklineVeryHigh = 3;

// One choice of an instruction. The value is what GetTitleKey compares; the two pointers hold
// keys, not texts to show. They point to string literals, which last as long as the program, so
// nobody has to free them and copies of an option are cheap.
struct InstructionOption {
    std::uint8_t value;
    const char *title, *description;
};

// GetTitleKey searches a table by value, so its rows may stand in any order, but each value may
// appear only once: the first match wins. The table itself is found by its place in the list of
// instructions in TacticsRules.cpp.
inline constexpr InstructionOption tacklingStyles[] = {
    {TacklingStyleNormal, "inst-tacklingstyle-3", "tackle-normal-desc"},
    {TacklingStyleHard, "inst-tacklingstyle-4", "tackle-hard-desc"},
    {TacklingStyleAggressive, "inst-tacklingstyle-5", "tackle-aggressive-desc"}};
inline constexpr InstructionOption passingStyles[] = {
    {PassingStyleShort, "inst-passingstyleid-1", "passing-style-short-desc"},
    {PassingStyleMixed, "inst-passingstyleid-2", "passing-style-mixed-desc"},
    {PassingStyleDirect, "inst-passingstyleid-3", "passing-style-direct-desc"},
    {PassingStyleLongBall, "inst-passingstyleid-4", "passing-style-long-ball-desc"}};
inline constexpr InstructionOption tempoStyle[] = {{TempoSlow, "inst-tempoid-1", "tempo-slow-desc"},
                                                   {TempoNormal, "inst-tempoid-2", "tempo-normal-desc"},
                                                   {TempoFast, "inst-tempoid-3", "tempo-fast-desc"}};
// The titles are those of the tempo and only the descriptions differ, so a title key does not tell
// which kind it came from.
inline constexpr InstructionOption workrateStyle[] = {{WorkrateLow, "inst-tempoid-1", "work-rate-slow-desc"},
                                                      {WorkrateNormal, "inst-tempoid-2", "work-rate-normal-desc"},
                                                      {WorkrateHigh, "inst-tempoid-3", "work-rate-fast-desc"}};
// Borrows the creativity titles, while creativeStyle below uses the "tactical-option" ones.
// Changing the text behind "inst-creativity-1" therefore changes the fluidity, not the creativity.
inline constexpr InstructionOption formationFluidityStyle[] = {
    {FormationFluidityLow, "inst-creativity-1", "formation-fluidity-dis-desc"},
    {FormationFluidityNormal, "inst-creativity-2", "formation-fluidity-normal-desc"},
    {FormationFluidityHigh, "inst-creativity-3", "formation-fluidity-adv-desc"}};
// The third table with the tempo titles, after tempoStyle and workrateStyle; a new text for
// "inst-tempoid-1" shows up in all three.
inline constexpr InstructionOption BuildUpPlayStyle[] = {
    {BuildUpPlaySlow, "inst-tempoid-1", "build-up-play-slow-desc"},
    {BuildUpPlayNormal, "inst-tempoid-2", "build-up-play-normal-desc"},
    {BuildUpPlayFast, "inst-tempoid-3", "build-up-play-fast-desc"}};
// "yes" and "no" are shared with SweeperKeeper, so these titles make sense only next to the name
// of the instruction.
inline constexpr InstructionOption CounterAttackStyle[] = {{CounterAttackOn, "yes", "counter-attack-true-desc"},
                                                           {CounterAttackOff, "no", "counter-attack-false-desc"}};
// The three titles come from three families of keys, so there is no pattern to derive them from;
// the value 2 has the title of the normal tempo.
inline constexpr InstructionOption TimeWasting[] = {{TimeWastingLow, "tactical-option-low", "time-wasting-low-desc"},
                                                    {TimeWastingMedium, "inst-tempoid-2", "time-wasting-normal-desc"},
                                                    {TimeWastingHigh, "intensity-high", "time-wasting-high-desc"}};
inline constexpr InstructionOption SweeperKeeper[] = {{SweeperKeeperOn, "yes", "sweeper-keeper-true-desc"},
                                                      {SweeperKeeperOff, "no", "sweeper-keeper-false-desc"}};
// The digits of the titles skip 2 and 4: WidthNormal is 2 and has "inst-width-3", WidthWide is 3
// and has "inst-width-5".
inline constexpr InstructionOption widthStyle[] = {{WidthNarrow, "inst-width-1", "width-narrow-desc"},
                                                   {WidthNormal, "inst-width-3", "width-normal-desc"},
                                                   {WidthWide, "inst-width-5", "width-wide-desc"}};
inline constexpr InstructionOption mentalityStyle[] = {{MentalityVeryDef, "inst-mentality-1", "mentality-v-def-desc"},
                                                       {MentalityDef, "inst-mentality-2", "mentality-def-desc"},
                                                       {MentalityNormal, "inst-mentality-3", "mentality-normal-desc"},
                                                       {MentalityAtt, "inst-mentality-4", "mentality-att-desc"},
                                                       {MentalityVeryAtt, "inst-mentality-5", "mentality-v-att-desc"}};
// The first title is also that of the mixed choice for forwards, midfielders and wingers.
inline constexpr InstructionOption attackingStyle[] = {
    {AttackingStyleMixed, "inst-attackingstyle-1", "attacking-style-mixed-desc"},
    {AttackingStyleBothFlanks, "inst-attackingstyle-2", "attacking-style-both-flanks-desc"},
    {AttackingStyleLeftFlank, "inst-attackingstyle-3", "attacking-style-left-flank-desc"},
    {AttackingStyleRightFlank, "inst-attackingstyle-4", "attacking-style-right-flank-desc"},
    {AttackingStyleMiddle, "inst-attackingstyle-5", "attacking-style-through-middle-desc"}};
inline constexpr InstructionOption pressingStyle[] = {{PressingOwnArea, "inst-pressingid-1", "own-area-desc"},
                                                      {PressingOwnHalf, "inst-pressingid-2", "own-half-desc"},
                                                      {PressingAllOver, "inst-pressingid-3", "all-over-desc"}};
inline constexpr InstructionOption creativeStyle[] = {
    {CreativityDisciplined, "tactical-option-cautious", "creativity-cautious-desc"},
    {CreativityNormal, "tactical-option-balanced", "creativity-balanced-desc"},
    {CreativityAdventurous, "tactical-option-bold", "creativity-bold-desc"}};
// The digits run against the values: ForwardsWorkIntoBox is 2 and has key 2, but
// ForwardsShootOnSight is 3 and has key 1.
inline constexpr InstructionOption forwardsInstruction[] = {
    {ForwardsMixed, "inst-attackingstyle-1", "forwards-mixed-desc"},
    {ForwardsWorkIntoBox, "inst-att-forwards-2", "forwards-work-into-box-desc"},
    {ForwardsShootOnSight, "inst-att-forwards-1", "forwards-shoot-on-sight-desc"}};
// Numbered like the forwards: the value 3 goes with key 1.
inline constexpr InstructionOption midfieldersInstruction[] = {
    {MidfieldersMixed, "inst-attackingstyle-1", "inst-attackingstyle-1"},
    {MidfieldersThroughBalls, "inst-att-midfielders-2", "inst-att-midfielders-2"},
    {MidfieldersRunAtDefence, "inst-att-midfielders-1", "inst-att-midfielders-1"}};
// No value matches the digit of its key except the first: 2 goes with "inst-att-wingers-3", 3 with
// "inst-att-wingers-1", and 4 borrows the title that forwards have for working into the box.
inline constexpr InstructionOption wingersInstruction[] = {
    {WingersMixed, "inst-attackingstyle-1", "wide-play-mixed-desc"},
    {WingersOverlappingRuns, "inst-att-wingers-3", "wide-play-byline-crosses-desc"},
    {WingersEarlyCrosses, "inst-att-wingers-1", "wide-play-early-crosses-desc"},
    {WingersWorkIntoBox, "inst-att-forwards-2", "wide-play-work-into-box-desc"}};
// Only the normal line has a title of its own. The deep and the high one take the general
// "intensity" keys, the latter shared with TimeWasting.
inline constexpr InstructionOption backLineStyle[] = {{BacklineDeep, "intensity-low", "back-line-low-desc"},
                                                      {BacklineNormal, "inst-backline-3", "back-line-normal-desc"},
                                                      {BacklineVeryHigh, "intensity-high", "back-line-high-desc"}};

}  // namespace TacticsRules
