#include "life/words/InsuranceProductsData.h"

namespace {

std::vector<TableRow>& rows()
{
    static std::vector<TableRow> rows;
    return rows;
}

}

void InsuranceProductsData::parseLoadedData(const std::string&, const std::string& text)
{
    rows() = tableRows(text, LineBreaks::REPLACE);
}

const std::vector<TableRow>& InsuranceProductsData::products()
{
    return rows();
}
