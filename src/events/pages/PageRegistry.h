#pragma once
#include <functional>
#include <memory>
#include <string>

class Flow;

// The decisions that an event may name as one of its pages: "CarFlow". Nothing is
// made before it is needed.
class PageRegistry {
public:
    PageRegistry() = delete;

    // The data is the event's child, pet or variant, -1 for none.
    using Maker = std::function<std::shared_ptr<Flow>(int data)>;
    static void add(const std::string& className, Maker maker);
    static bool has(const std::string& className);

    static std::shared_ptr<Flow> make(const std::string& className, int data); // none for an unknown one

    // The same decision as one of the Money Tools.
    static void addTool(const std::string& className, std::function<std::shared_ptr<Flow>()> maker);
    static bool hasTool(const std::string& className);
    static std::shared_ptr<Flow> makeTool(const std::string& className);
};
