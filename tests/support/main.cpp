// Of what was freed, the sanitizer keeps the latest to find who still uses it. Pictures would fill its usual
// 256 MB again and again, and fresh memory takes longer than most tests do.
extern "C" const char* __asan_default_options() { return "quarantine_size_mb=32"; }

int main(int argc, char** argv) {
    ::testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
