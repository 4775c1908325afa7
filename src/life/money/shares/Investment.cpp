/*
 * Saves and loads one flag, with its current value as the fallback when loading.
 */
#include "life/money/shares/Investment.h"

#include "life/save/Variables.h"

Tree Investment::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "isActive", _isActive);
    return tree;
}

void Investment::load(const Tree& tree)
{
    _isActive = loadVariable(tree, "isActive", _isActive);
}
