#include "clubs/PlayerNames.h"

#include "random.h"

#include <QStringList>

namespace {
struct Country {
    const char *code, *forenames, *surnames;
};
}  // namespace
static constexpr Country countries[] = {
    {"ENG", "Alfie Barnaby Callum Dexter Elliot Freddie Harvey Jasper Lewis Milo Nathan Oscar Reuben Toby",
     "Ashdowne Brackley Cotterstone Dunmarsh Elverton Fallowell Garrowby Hexworth Kittering Larkmoor Marshwick "
     "Oakenfell "
     "Penhallow Ridgeway Thornbury Wexcombe"},
    {"ESP", "Alonso Bruno Dario Esteban Gael Hugo Izan Joaquin Leandro Mateo Nicolas Rafa Saul Tomas",
     "Albarrosa Barraquer Castelvero Delmonar Escudillo Fuenteverde Garrido Illescar Lomarena Montesol Olivarte "
     "Pradella "
     "Riosalto Salcedar Valdemora Zarzuelo"},
    {"GER", "Anton Bastian Clemens Emil Fabian Henrik Jannis Konrad Lennart Moritz Niklas Ruben Thilo Valentin",
     "Achterfeld Birkenau Dornbusch Eschwald Falkenried Grauhorst Hollerbeck Kieferle Lindenau Mahlstedt Osterholt "
     "Rabenfels Steinkamp Tannhoff Uhlbrecht Wiesental"},
    {"FRA", "Adrien Bastien Corentin Eliott Florian Gaspard Jules Kylan Lucien Mathis Noe Quentin Remi Yanis",
     "Aubremont Beauvallon Chardonnet Delacombe Esterel Fontclair Grandval Hautefeuille Lacroisette Marchandeau "
     "Noirmont "
     "Pontcharra Rochebrune Sauveterre Tourneval Villedieu"},
    {"NED", "Bram Daan Finn Gijs Jesse Koen Lars Mees Niek Olaf Pim Ruben Sem Thijs",
     "Achterdijk Boomgaert Duinkerk Eikelboom Groeneveldt Haverkoren Kanaalstra Lindehof Molenrade Noordwal Oosterbeek "
     "Polderman Rietveen Schuurhof Veenhuizen Waterland"},
    {"ITA", "Alessio Bruno Corrado Diego Enea Fabio Gioele Ivan Lorenzo Manuel Nicolo Pietro Samuele Tiziano",
     "Albarosa Bellacqua Castagneri Dellariva Fontanesi Granaroli Lucchetta Montefosca Nevallo Olivastri Pratolungo "
     "Roccaforte Serravento Torregiani Valdarno Zafferani"},
    {"POR", "Afonso Bento Caio Duarte Fabio Goncalo Helder Ivo Lourenco Martim Nuno Rodrigo Simao Vasco",
     "Alvorada Barrocal Carvalhosa Dourado Esteveira Figueirol Goiveira Lagoeiro Monteverde Noronhal Oliveirinha "
     "Pinhal "
     "Ribalta Salgueiral Tavoredo Valongo"},
    {"BRA", "Anderley Breno Caua Davison Everaldo Felipe Gilmar Heitor Josue Kaique Luan Murilo Renan Wesley",
     "Alvarenga Baiano Capixaba Dourados Florival Guarapira Itamarana Jacaranda Maranhal Paraiso Pernambal Quiterio "
     "Sabiazeiro Tocantina Uberlan Vitoriano"},
    {"POL", "Adrian Bartek Cezary Dawid Filip Grzegorz Hubert Igor Kacper Leon Marek Oskar Patryk Szymon",
     "Borowiak Czarnolas Dabrowiec Gorzelnik Jaworzyn Klonowicz Lipnicki Modrzewek Nowodwor Olszanik Piaskowik "
     "Rybnicki "
     "Sosnowiak Topolan Wierzbicz Zielonka"},
    {"SWE", "Albin Casper Edvin Felix Gustav Hampus Isak Joel Kasper Linus Melker Nils Rasmus Viggo",
     "Almkvist Bjorkhem Dalsjo Ekstrand Forsvik Granhed Holmskar Klintberg Lindvall Mossfors Nordqvarn Rosengard "
     "Skogsund "
     "Strandvik Tallberg Vintervik"},
    {"TUR", "Alper Baris Cenk Deniz Emre Furkan Gokhan Ilker Kaan Levent Mert Onur Serkan Taylan",
     "Akcadere Bozkirli Cinarova Demirtepe Elmali Gunesoy Incesu Karadagli Kirazoglu Mavideniz Narbahce Ormanli "
     "Sarikaya "
     "Tuzgolu Yaylaci Zeytinci"},
    {"USA", "Austin Brody Carter Dylan Easton Gavin Hunter Jaxon Landon Mason Parker Ryder Tanner Wyatt",
     "Ashgrove Bluefield Cedarhurst Dunlark Everbrook Foxhall Greenlaw Hartsfield Ironwood Lakemont Northgate Oakridge "
     "Pinecrest Redstone Silverton Westbrook"}};

PlayerName NameOf(int dataId) {
    const auto& country = RandomSource(quint64(dataId) * 7919).Pick(countries);
    const auto forenames = QString(country.forenames).split(' '), surnames = QString(country.surnames).split(' ');
    // Neighbours, and so the men of one squad, never share their whole name.
    const auto name = qint64(dataId) * 101 % (forenames.size() * surnames.size());
    return {forenames[name % forenames.size()], surnames[name / forenames.size()], country.code};
}
