#pragma once

// Makes the files of the bundle "DataTable" from the sources in content/tables.

struct BuiltTables {
    std::map<std::string, std::string> files; // bytes by full name
    List<std::string> mistakes;               // each with its place; the files are good when there is none
};

BuiltTables BuildTables(const std::filesystem::path& folder);
