#include "shared/helpers/CommonTexts.h"

#include "core/Log.h"
#include "master/system/CommonTextMasters.h"

namespace CommonTextTypeExtensions {

namespace {

const OverrideCommonTextMaster* OverrideOf(CommonTextType type)
{
    return OverrideCommonTextMaster::GetOrDefault(static_cast<int>(type));
}

} // namespace

std::string GetText(CommonTextType type)
{
    const OverrideCommonTextMaster* row = OverrideOf(type);
    return row ? row->Text : EnumText(type);
}

std::string FormatText(CommonTextType type, std::span<const FormatArgument> arguments)
{
    const int count = static_cast<int>(arguments.size());
    if (const OverrideCommonTextMaster* row = OverrideOf(type)) {
        if (IsFormat(row->Text, count))
            return FormatList(row->Text, arguments);
        LOG_ERROR("The replacement of the text {} in OverrideCommonTextMaster is ignored, because it does not fit the "
                  "{} arguments",
                  EnumName(type), count);
    }

    const std::string text = EnumText(type);
    if (!IsFormat(text, count))
        throw std::invalid_argument(fmt::format("The text {} needs more than {} arguments", EnumName(type), count));
    return FormatList(text, arguments);
}

} // namespace CommonTextTypeExtensions
