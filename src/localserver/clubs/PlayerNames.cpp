/*
 * Makes up a forename, a surname and a country from a player's id, with no table of people behind
 * it. The id picks the country through a seeded random source, and plain arithmetic then picks one
 * combination from that country's three word lists. Adding, removing or moving a word or a country
 * therefore renames players who already exist, since both the choice of country and the remainders
 * depend on the sizes and the order of the lists.
 */
#include "clubs/PlayerNames.h"

#include "random.h"

#include <QStringList>

namespace {
// Each list is one string with single spaces between the words. A doubled or trailing space would
// add an empty word, and with it players who lack a part of their name.
struct Country {
    const char *code, *forenames;
    const char *beginnings, *endings;  // of surnames: any two go together
};
}  // namespace
static constexpr Country countries[] = {
    {"ENG", "Alfie Barnaby Callum Dexter Elliot Freddie Harvey Jasper Lewis Milo Nathan Oscar Reuben Toby",
     "Ash Brack Cot Dun Elver Fal Gar Hex Kit Lark Marl Oak Pen Ridge Thorn Wex",
     "downe ley stone marsh ton field by worth den moor wick fell ham way bury combe"},
    {"ESP", "Alonso Bruno Dario Esteban Gael Hugo Izan Joaquin Leandro Mateo Nicolas Rafa Saul Tomas",
     "Alba Barra Caste Delmo Escu Fuente Garri Illa Loma Monte Oliva Prade Rio Salce Valde Zarza",
     "rosa quera vero mora llo verde lete car rena sol rte llano dal dero mar nar"},
    {"GER", "Anton Bastian Clemens Emil Fabian Henrik Jannis Konrad Lennart Moritz Niklas Ruben Thilo Valentin",
     "Acht Birken Dorn Esch Falken Grau Holl Kiefer Lind Mahl Oster Raben Stein Tann Uhl Wies",
     "feld hain busch wald ried horst beck bach hof stedt holt fels kamp berg mann tal"},
    {"FRA", "Adrien Bastien Corentin Eliott Florian Gaspard Jules Kylan Lucien Mathis Noe Quentin Remi Yanis",
     "Aube Beau Belle Chante Font Grand Haute Mal Marche Noir Pierre Pont Roche Sauve Tourne Ville",
     "mont val combe brune clair vin ray terre court bois rive champ fort sart lieu lac"},
    {"NED", "Bram Daan Finn Gijs Jesse Koen Lars Mees Niek Olaf Pim Ruben Sem Thijs",
     "Acht Boom Duin Eiken Groen Haver Kade Linde Molen Noord Ooster Polder Riet Schuur Veen Water",
     "dijk gaert kerk burg veldt horst stra hof rade wal beek man berg huis land kamp"},
    {"ITA", "Alessio Bruno Corrado Diego Enea Fabio Gioele Ivan Lorenzo Manuel Nicolo Pietro Samuele Tiziano",
     "Alba Bella Casta Della Fonta Grana Lucca Monte Neva Oliva Prato Rocca Serra Torre Valle Zaffa",
     "rosa riva gno nesi roli letti fosca llo stri lungo forte vento ni rno rani li"},
    {"POR", "Afonso Bento Caio Duarte Fabio Goncalo Helder Ivo Lourenco Martim Nuno Rodrigo Simao Vasco",
     "Alvo Barro Carva Doura Este Faro Goiva Lago Monte Noro Oliva Quinta Riba Sala Tavo Valo",
     "rada cal lhosa dal veira rol verde nhal rinha reiro mar ral redo longo seiro bela"},
    {"BRA", "Anderley Breno Caua Davison Everaldo Felipe Gilmar Heitor Josue Kaique Luan Murilo Renan Wesley",
     "Alva Baia Capi Doura Flori Guara Ita Jaca Mara Para Perna Quite Sabia Toca Uru Vito",
     "renga nova xaba dos val pira rana mba nhal tuba mbal rio zeiro tina landa riano"},
    {"POL", "Adrian Bartek Cezary Dawid Filip Grzegorz Hubert Igor Kacper Leon Marek Oskar Patryk Szymon",
     "Bor Czarn Dab Gorz Jaw Klon Lip Modrz Now Olsz Piask Ryb Sosn Top Wierz Ziel",
     "iak olas iec inik yn owicz icki ek anik owik ecki ewicz an icz ora owski"},
    {"SWE", "Albin Casper Edvin Felix Gustav Hampus Isak Joel Kasper Linus Melker Nils Rasmus Viggo",
     "Alm Bjork Dal Ek Fors Gran Holm Klint Lind Nord Rosen Skog Sten Strand Tal Vinter",
     "kvist hem sjo vik hed skar berg vall lund gren gard sund mark stedt hall borg"},
    {"TUR", "Alper Baris Cenk Deniz Emre Furkan Gokhan Ilker Kaan Levent Mert Onur Serkan Taylan",
     "Akca Boz Cinar Demir Elma Gune Ince Kara Kiraz Mavi Nar Orman Sari Tuz Yayla Zeytin",
     "dere li ova tepe gul soy su dag oglu deniz can pinar kaya koy tas yurt"},
    {"USA", "Austin Brody Carter Dylan Easton Gavin Hunter Jaxon Landon Mason Parker Ryder Tanner Wyatt",
     "Ash Blue Cedar Dun Ever Fox Glen Harts Iron Lake North Oak Pine Red Silver West",
     "grove field hurst lark brook hall law ford wood mont gate ridge crest stone ton land"}};

PlayerName NameOf(int dataId) {
    // The country comes from a seed of its own, so players with neighbouring ids can come from
    // different countries.
    const auto& country = RandomSource(quint64(dataId) * 7919).Pick(countries);
    const auto forenames = QString(country.forenames).split(' ');
    const auto beginnings = QString(country.beginnings).split(' '), endings = QString(country.endings).split(' ');
    // Neighbours, and so the men of one squad, never share their whole name.
    const auto name = qint64(dataId) * 101 % (forenames.size() * beginnings.size() * endings.size());
    // The number is read like one with mixed digits: the remainder by the forenames gives the
    // forename, and what is left gives the two halves of the surname. The English lists hold 14,
    // 16 and 16 words, so 3584 names. An English player with id 40 has 4040 % 3584 = 456: forename
    // 456 % 14 = 8, "Lewis", and surname 456 / 14 = 32, which is beginning 2 and ending 0,
    // "Cotdowne". The next id moves the forename on by 101 % 14 = 3 places, so it can't be the
    // same. Ids must not be negative, or the remainders would be too.
    const auto surname = name / forenames.size();
    // The code points to a literal, which outlives every PlayerName that carries it.
    return {forenames[name % forenames.size()],
            beginnings[surname / endings.size()] + endings[surname % endings.size()], country.code};
}
