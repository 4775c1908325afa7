#include "velos/Velos.h"

#include "stage/AssetManager.h"

Texture Velos::getTexture(const std::string& name)
{
    static const auto& atlas = *new AssetManager::Atlas(AssetManager::readAtlas("textures/toolkit.xml"));
    const auto found = atlas.find(name);
    return found == atlas.end() ? Texture{} : found->second;
}
