/*
 * Keeps the list of things the player can do now and the count of turns left for them, and saves
 * both. Default thoughts come from the current chapter and others are added one by one;
 * getThoughts() joins the two lists, but only while turns are allowed and left. A click changes
 * neither list here: it goes out through clickedThoughtSignal. add(), remove(), clearThoughts(),
 * setTurnsLeft() and setIsTurnsAllowed() dispatch thoughtsChangedSignal, while reset(), load() and
 * a change of the default thoughts are silent.
 */
#include "life/person/Thoughts.h"

#include "life/GameManager.h"
#include "life/clock/Chapter.h"
#include "life/person/Pets.h"
#include "life/person/ThoughtTitle.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

namespace {

bool isAboutPet(const std::string& id)
{
    return id == CommonEvents::ID_DOG_ACTIVITY || id == CommonEvents::ID_CAT_ACTIVITY;
}

std::vector<Thought> loadThoughts(const Tree& tree)
{
    std::vector<Thought> thoughts;
    loadList(tree, [&](const Tree& thought) { thoughts.emplace_back().load(thought); });
    return thoughts;
}

}

Thought::Thought(std::string id, bool isDefault, int data)
    : _id(std::move(id))
    , _isDefault(isDefault)
    , _data(data)
{
}

std::string Thought::title() const
{
    return ThoughtTitle::getText(_id, _data);
}

Tree Thought::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "id", _id);
    saveVariable(tree, "isDefault", _isDefault);
    saveVariable(tree, "data", _data);
    return tree;
}

void Thought::load(const Tree& tree)
{
    // The present value is handed over as the fallback for a key that the tree lacks.
    _id = loadVariable(tree, "id", _id);
    _isDefault = loadVariable(tree, "isDefault", _isDefault);
    _data = loadVariable(tree, "data", _data);
}

std::vector<Thought> Thoughts::getThoughts() const
{
    if (!_isTurnsAllowed || _turnsLeft <= 0)
        return {};
    // Defaults come first, then the added ones. The caller gets copies, so changing them doesn't
    // touch the lists.
    std::vector<Thought> thoughts = _defaultThoughts;
    thoughts.insert(thoughts.end(), _thoughts.begin(), _thoughts.end());
    return thoughts;
}

void Thoughts::clickThought(const std::string& id, bool isDefault, int data)
{
    // A thought knows its pet by its place, an event by the pet's own index.
    const Pets& pets = life().pets();
    // A cat thought with data 1 goes out with the index() of the second pet. Other ids, and a
    // place past the last pet, keep their data as it is.
    if (isAboutPet(id) && data >= 0 && data < pets.numPetsOwn())
        data = pets.getPetAt(data).index();
    clickedThoughtSignal.dispatch(id, isDefault, data);
}

void Thoughts::setDefaultThoughts(const std::vector<std::string>& ids)
{
    _defaultThoughts.clear();
    // Dogs and cats share one counter, so the pet ids must come in the order of the pets: dog,
    // travel, cat get 0, 0 and 1.
    int pet = 0;
    for (const std::string& id : ids)
        _defaultThoughts.emplace_back(id, true, isAboutPet(id) ? pet++ : 0);
}

void Thoughts::renewDefaultThoughts()
{
    if (life().hasChapter())
        setDefaultThoughts(life().chapter().getDefaultThoughts());
}

void Thoughts::add(const std::string& id, bool isDefault)
{
    _thoughts.emplace_back(id, isDefault);
    thoughtsChangedSignal.dispatch();
}

void Thoughts::remove(const std::string& id)
{
    const auto thought
        = std::find_if(_thoughts.begin(), _thoughts.end(), [&](const Thought& thought) { return thought.id() == id; });
    // Takes out just the first match; a duplicate stays, and default thoughts aren't searched. The
    // signal goes out even when nothing matched.
    if (thought != _thoughts.end())
        _thoughts.erase(thought);
    thoughtsChangedSignal.dispatch();
}

void Thoughts::clearThoughts()
{
    _thoughts.clear();
    thoughtsChangedSignal.dispatch();
}

void Thoughts::setTurnsLeft(int turns)
{
    // There is no lower bound: spendTurn() at 0 gives -1, which getThoughts() treats like 0.
    _turnsLeft = turns;
    thoughtsChangedSignal.dispatch();
}

void Thoughts::setIsTurnsAllowed(bool isAllowed)
{
    _isTurnsAllowed = isAllowed;
    thoughtsChangedSignal.dispatch();
}

void Thoughts::reset()
{
    _turnsLeft = 0;
    _turnsReduced = 0;
    _isTurnsAllowed = false;
    _defaultThoughts.clear();
    _thoughts.clear();
}

Tree Thoughts::save() const
{
    const auto saveThought = [](const Thought& thought) { return thought.save(); };
    Tree tree = Tree::object();
    saveVariable(tree, "turnsLeft", _turnsLeft);
    saveVariable(tree, "turnsReduced", _turnsReduced);
    saveVariable(tree, "isTurnsAllowed", _isTurnsAllowed);
    tree["defaultThoughts"] = saveList(_defaultThoughts, saveThought);
    tree["thoughts"] = saveList(_thoughts, saveThought);
    return tree;
}

void Thoughts::load(const Tree& tree)
{
    _turnsLeft = loadVariable(tree, "turnsLeft", _turnsLeft);
    _turnsReduced = loadVariable(tree, "turnsReduced", _turnsReduced);
    _isTurnsAllowed = loadVariable(tree, "isTurnsAllowed", _isTurnsAllowed);
    // A list in the tree replaces the present one whole; without its key the present one stays.
    if (hasVariable(tree, "defaultThoughts"))
        _defaultThoughts = loadThoughts(tree.at("defaultThoughts"));
    if (hasVariable(tree, "thoughts"))
        _thoughts = loadThoughts(tree.at("thoughts"));
}
