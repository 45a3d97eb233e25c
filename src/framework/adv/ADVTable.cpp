#include "framework/adv/ADVTable.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Strings.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVDebugLog.h"
#include "framework/adv/ADVFolderPath.h"
#include "framework/adv/ADVUtility.h"

namespace Orvel::ADV {

namespace {

using TableFields = std::vector<std::string>;

bool ReadTableValue(const TableFields& fields, std::string& value)
{
    value = fields.back();
    return fields.size() == 2;
}

bool ReadTableValue(const TableFields& fields, int& value)
{
    const std::optional<int> number = ParseInt(fields.back());
    value = number.value_or(0);
    return fields.size() == 2 && number;
}

bool ReadTableValue(const TableFields& fields, Vector2& value)
{
    if (fields.size() != 3)
        return false;
    const std::optional<float> x = ParseFloat(fields[1]), y = ParseFloat(fields[2]);
    value = {x.value_or(0), y.value_or(0)};
    return x && y;
}

template <class T> ADVTable::Table<T> ParseTable(const std::string& fileName, std::string_view text)
{
    ADVTable::Table<T> table;
    for (const std::string& line : ADVUtility::SplitNewline(text)) {
        const TableFields fields = Split(ReplaceAll(line, "：", ":"), ':');
        if (fields[0].empty() || line.starts_with(';'))
            continue;
        if (T value{}; ReadTableValue(fields, value))
            table.insert_or_assign(fields[0], value);
        else
            ADVDebugLog::LogError(fileName + " を　正常に　解析できませんでした \n " + line);
    }
    return table;
}

// Returns whether the file exists.
template <class T> Task<bool> LoadTableAsync(std::string fileName, std::reference_wrapper<ADVTable::Table<T>> table)
{
    const std::optional<std::string> text =
        co_await ADVAssetLoader::LoadAsync<std::string>(ADVFolderPath::TableFolderPath + "/" + fileName + ".txt");
    table.get() = ParseTable<T>(fileName, text.value_or(""));
    co_return text.has_value();
}

} // namespace

Task<> ADVTable::LoadAllAsync()
{
    const auto revisions = RevisionManager::Instance();
    const std::uint32_t revision = revisions ? revisions->ServerRevision() : 0;
    if (_loadedRevision == revision)
        co_return;

    std::vector<Task<bool>> loads{
        LoadTableAsync("character_face_position", std::ref(_characterFacePosition)),
        LoadTableAsync("character_id_table", std::ref(_characterId)),
        LoadTableAsync("face_id_table", std::ref(_faceId)),
        LoadTableAsync("sound_bgm_table", std::ref(_bgm)),
        LoadTableAsync("sound_se_table", std::ref(_se)),
        LoadTableAsync("position_table", std::ref(_position)),
        LoadTableAsync("item_table", std::ref(_item)),
        LoadTableAsync("background_table", std::ref(_background)),
        LoadTableAsync("background_transition_name_table", std::ref(_backgroundTransition)),
        LoadTableAsync("character_tint_table", std::ref(_characterTint)),
        LoadTableAsync("effect_table", std::ref(_effect)),
    };
    const std::vector<bool> found = co_await WhenAll(std::move(loads));
    // When no file was found at all, the tables have not been downloaded yet. The next call then tries again.
    if (std::ranges::count(found, true) > 0)
        _loadedRevision = revision;
}

} // namespace Orvel::ADV
