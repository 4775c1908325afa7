#pragma once
#include "events/pages/Flow.h"

class Car;

// After ten years the right to drive a car has run out. Another ten cost about as
// much as the first, or the car goes to the scrapyard.
class CoeExpiryFlow : public Flow {
public:
    CoeExpiryFlow();

private:
    enum Page { NOTICE, RENEW, RENEWED, SCRAP, SCRAPPED };

    void buildPage(int page) override;
    void onNext() override;

    void ask();
    void tell(const std::string& text); // with the car in sight
    void addChoice(const char* words, Page page, double y);

    const std::shared_ptr<Car> _car; // it is spoken of when it is gone
};
