#include "features/options/Option.h"

#include "core/RecordTable.h"

Option& Option::Current()
{
    static Option current = Load();
    return current;
}

const RecordTable<Option>& Option::Describe()
{
    static const RecordTable<Option> table{
        "Option",
        {"Volumes", &Option::Volumes},
    };
    return table;
}
