// Plays a life on the screen: touch --seed 5 --character saver --shots build/shots/life
#include "life/Outside.h"
#include "life/tables/SystemData.h"
#include "tests/player/Options.h"
#include "tests/player/TouchPlayer.h"

#include <iostream>

int main(int count, char** words)
{
    const Options options{count, words};
    if (!options.isGood || options.many > 0) {
        std::cerr << "touch [--seed NUMBER] [--character saver|spender|refuser|dice] [--sex male|female]\n"
                     "      [--race chinese|eurasian|malay|indian] [--years NUMBER] [--shots FOLDER]\n";
        return 2;
    }
    Outside::instance().readTablesFrom(FERNWICK_SOURCE "/data/sysdata");
    SystemData::init();
    Robot robot;
    TouchPlayer player{robot, options.character, options.seed, &std::cout};
    player.setShots(options.shots);
    player.beginLife(options.gender, options.race);
    player.live(options.years);
    for (const std::string& fault : player.faults())
        std::cerr << fault << '\n';
    return player.faults().empty() ? 0 : 1;
}
