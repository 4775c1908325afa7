#include "events/pages/PageRegistry.h"

namespace {

std::map<std::string, PageRegistry::Maker>& makers()
{
    static std::map<std::string, PageRegistry::Maker> makers;
    return makers;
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
