#include "features/options/AssistOption.h"

#include "core/RecordTable.h"

namespace {

AssistOption LoadAssistsOrNone()
{
    AssistOption stored;
    RunGuarded([&stored] { stored = AssistOption::Load(); });
    return stored;
}

} // namespace

AssistOption& AssistOption::Current()
{
    static AssistOption current = LoadAssistsOrNone();
    return current;
}

void AssistOption::Discard()
{
    Current() = LoadAssistsOrNone();
}

void AssistOption::SetStatusCode(int code)
{
    Tap = code & 8;
    Scratch = code & 4;
    Slider = code & 2;
    DisableSoflan = code & 1;
}

std::vector<MissionTargetAttribute<AssistOption>> AssistOption::MissionTargets()
{
    using enum Shared::Services::MissionTarget;
    return {
        {&AssistOption::Tap, Assist},
        {&AssistOption::Scratch, Assist},
        {&AssistOption::Slider, Assist},
        {&AssistOption::DisableSoflan, Assist},
    };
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
