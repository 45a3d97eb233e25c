#include "features/options/AssistOption.h"

#include "core/RecordTable.h"

AssistOption& AssistOption::Current()
{
    static AssistOption current = Load();
    return current;
}

const RecordTable<AssistOption>& AssistOption::Describe()
{
    static const RecordTable<AssistOption> table{
        "AssistOption",
        {"Tap", &AssistOption::Tap},
        {"Scratch", &AssistOption::Scratch},
        {"Slider", &AssistOption::Slider},
        {"DisableSoflan", &AssistOption::DisableSoflan},
    };
    return table;
}
