#include "life/person/Occupation.h"

#include "life/tables/SystemData.h"

std::optional<OccupationData> Occupation::getData(int id)
{
    const std::string name = SystemData::getPropertyById(SystemData::OCCUPATIONS, id, SystemData::COL_NAME).text();
    const Record* beginner = SystemData::getObject(
        SystemData::CAREER_LADDERS, {{SystemData::COL_OCCUPATION_NAME, name}, {SystemData::COL_RANK, 1}});
    if (!beginner)
        return std::nullopt;
    return OccupationData{id, name, cellOf(*beginner, SystemData::COL_MIN_SALARY).integer(),
        cellOf(*beginner, SystemData::COL_MAX_SALARY).integer()};
}
