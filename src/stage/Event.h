#pragma once
#include <any>
#include <string>
#include <utility>

class DisplayObject;

// Something that happened to an object of the stage: its type, and one value
// that the listener may want to know. One that bubbles goes on to the object's
// parent, and to that one's, up to the stage.
class Event {
public:
    static constexpr const char* TRIGGERED = "triggered"; // a button was tapped; bubbles
    static constexpr const char* CHANGE = "change";
    static constexpr const char* COMPLETE = "complete";
    static constexpr const char* ADDED = "added"; // to a container; bubbles
    static constexpr const char* REMOVED = "removed"; // from a container; bubbles
    static constexpr const char* ADDED_TO_STAGE = "addedToStage"; // itself, or anything above it
    static constexpr const char* REMOVED_FROM_STAGE = "removedFromStage";
    static constexpr const char* ENTER_FRAME = "enterFrame"; // only on the stage; data: seconds passed (double)

    explicit Event(std::string type, bool bubbles = false, std::any data = {})
        : _type(std::move(type))
        , _bubbles(bubbles)
        , _data(std::move(data))
    {
    }
    virtual ~Event() = default;

    const std::string& type() const { return _type; }
    bool bubbles() const { return _bubbles; }
    // The value that came along, or none if there is none of this type.
    template <class T>
    const T* data() const
    {
        return std::any_cast<T>(&_data);
    }

    DisplayObject* target() const { return _target; } // where it happened

private:
    friend class DisplayObject;

    std::string _type;
    bool _bubbles;
    std::any _data;
    DisplayObject* _target = nullptr;
};
