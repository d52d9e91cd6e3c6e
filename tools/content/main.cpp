/*
 * Builds the content of one folder into another and prints the mistakes. The exit code is 2 for a
 * wrong number of arguments, 1 for mistakes or an exception, otherwise 0.
 */
#include "content/ContentBuilder.h"

#include <spdlog/spdlog.h>

int main(int argc, char** argv) try {
    if (argc != 3) {
        fmt::print(stderr, "build_content <source folder> <output folder>\n");
        return 2;
    }
    spdlog::set_level(spdlog::level::off); // mistakes are printed below, with the files to be mended
    ContentBuilder builder(argv[1], argv[2]);
    builder.Build();
    builder.CheckTemplates();
    for (const std::string& mistake : builder.Mistakes()) fmt::print(stderr, "{}\n", mistake);
    return builder.Mistakes().empty() ? 0 : 1;
} catch (const std::exception& failure) {
    fmt::print(stderr, "{}\n", failure.what());
    return 1;
}
