#include "life/clock/GameDate.h"

#include "life/save/Variables.h"

Tree GameDate::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "yearOffset", _yearOffset);
    return tree;
}

void GameDate::load(const Tree& tree)
{
    _yearOffset = loadVariable(tree, "yearOffset", _yearOffset);
}
