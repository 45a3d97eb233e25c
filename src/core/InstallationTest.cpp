#include "core/Installation.h"

TEST(Installation, FindsTheContentAndBuildFolders)
{
    EXPECT_TRUE(exists(BuildFolder() / "build.ninja"));
    EXPECT_TRUE(exists(ContentFolder().parent_path() / "CMakeLists.txt"));
}
