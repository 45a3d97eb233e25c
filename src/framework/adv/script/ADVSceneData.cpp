#include "framework/adv/script/ADVSceneData.h"

#include "framework/adv/script/IADVExportDataConverter.h"

namespace Orvel::ADV {

namespace {

void AppendWithNested(const ADVCommandList& commands, ADVCommandList& all)
{
    for (const auto& command : commands) {
        all.push_back(command);
        if (const auto* nest = dynamic_cast<const IADVCommandNest*>(command.get()))
            AppendWithNested(nest->NestedCommandList(), all);
    }
}

} // namespace

ADVCommandList ADVSceneData::GetCommandListAll() const
{
    ADVCommandList all;
    AppendWithNested(_commandPlayer.CommandList(), all);
    return all;
}

std::string ADVSceneData::CreateExportTextData(IADVExportDataConverter& converter) const
{
    converter.Initialize();
    for (const auto& command : GetCommandListAll())
        converter.ReadCommand(*command);
    return converter.GetExportData();
}

} // namespace Orvel::ADV
