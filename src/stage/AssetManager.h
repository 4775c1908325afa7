#pragma once
#include "stage/Texture.h"

#include <functional>
#include <map>
#include <set>

class SoundChannel;

// The pictures and sounds of the game, by name. Which atlases are loaded
// depends on the screen; fonts and sounds stay for the whole run.
class AssetManager {
public:
    using Atlas = std::map<std::string, Texture>;

    // The game's own, for everybody who shows a picture.
    static AssetManager& instance();

    AssetManager();
    ~AssetManager();

    double scaleFactor() const { return 2; } // pixels a point

    // The names of what lies directly in a folder of the game, in their order;
    // none when there is no such folder.
    static std::vector<std::string> filesIn(const std::string& folder);

    static Atlas readAtlas(const std::string& path); // at once; empty when there is no such file

    // Notes a file, or everything in a folder, to be loaded.
    void enqueue(const std::string& path);
    // Loads what was noted while frames go on, and tells how far it is: 0 to 1,
    // and exactly 1 once, at the end, also when there was nothing to load.
    // Never calls before it has returned. What is under way goes on if it is the same,
    // and is given up otherwise.
    void loadQueue(std::function<void(double)> onProgress);
    void stopLoading(); // and forgets what was noted

    // A picture of any loaded atlas; one that none holds is looked for alone
    // in "textures/". None if there is no such picture.
    Texture getTexture(const std::string& name);
    std::vector<Texture> getTextures(const std::string& prefix) const; // in the order of their names
    const Atlas* getTextureAtlas(const std::string& name) const;
    void addTextureAtlas(const std::string& name, Atlas atlas);
    void disposeUnneededTextures(const std::vector<std::string>& atlasesToKeep);

    // None when there is no such sound. It begins `start` milliseconds in, and
    // is repeated `loops` times.
    std::shared_ptr<SoundChannel> playSound(
        const std::string& name, double start = 0, int loops = 0, double volume = 1);
    double soundLength(const std::string& name) const; // milliseconds; 0 when there is none

private:
    struct Load;

    std::map<std::string, Atlas> _atlases;
    std::set<std::string> _missing; // not looked for on the disk again until the next set is loaded
    std::vector<std::string> _queue;
    std::shared_ptr<Load> _load;
};
