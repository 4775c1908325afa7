#pragma once
#include "events/pages/Flow.h"

// A decision that friends may hear of. Its last page asks, and the first answer
// counts: nobody pays twice because the network was slow.
class SharedFlow : public Flow {
protected:
    using Flow::Flow;

    void askToShare(const std::string& question); // if there is anybody to tell
    // Tells friends of one of SocialHandler's steps, with the details it asks for.
    // If that fails, the player is asked again.
    void share(const char* step, const std::vector<std::string>& details, std::function<void()> whenShared);
    void keepToMyself(const char* step, const std::function<void()>& goOn);
    // Somebody who heard of it comes by and plays an event; then it goes on.
    void receive(int background, int npc, const std::string& eventId, std::function<void()> goOn);

private:
    void tellNobody(); // as after a No

    bool _isDecided = false;
};
