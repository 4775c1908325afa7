#include "events/pages/PageRegistry.h"

namespace {

std::map<std::string, PageRegistry::Maker>& makers()
{
    static std::map<std::string, PageRegistry::Maker> makers;
    return makers;
}

std::map<std::string, std::function<std::shared_ptr<Flow>()>>& tools()
{
    static std::map<std::string, std::function<std::shared_ptr<Flow>()>> tools;
    return tools;
}

}

void PageRegistry::add(const std::string& className, Maker maker)
{
    makers()[className] = std::move(maker);
}

bool PageRegistry::has(const std::string& className)
{
    return makers().contains(className);
}

std::shared_ptr<Flow> PageRegistry::make(const std::string& className, int data)
{
    const auto maker = makers().find(className);
    return maker == makers().end() ? nullptr : maker->second(data);
}

void PageRegistry::addTool(const std::string& className, std::function<std::shared_ptr<Flow>()> maker)
{
    tools()[className] = std::move(maker);
}

bool PageRegistry::hasTool(const std::string& className)
{
    return tools().contains(className);
}

std::shared_ptr<Flow> PageRegistry::makeTool(const std::string& className)
{
    return tools().at(className)();
}
