#pragma once
#include <string>

class LocalRecords;

// Earlier versions of the game kept all records in one database and its copy. The
// lives in them go on: what is missing here is taken over once, and the old files
// stay under another name.
void takeOverRecords(const std::string& database, LocalRecords& records);
