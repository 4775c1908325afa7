/*
 * Hands the command line to Main::run() and returns its result as the exit code.
 */
#include "start/Main.h"

int main(int argc, char** argv)
{
    return Main::run(argc, argv);
}
