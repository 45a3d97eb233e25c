#include "master/MasterLoader.h"

#include "core/Files.h"
#include "core/Log.h"
#include "core/Places.h"
#include "master/MasterTable.h"
#include "master/RecurringDate.h"
#include "shared/Config.h"
#include "shared/helpers/DateTimeHelper.h"

namespace Orvel::AssetManagement {
namespace {

std::optional<Bytes> ReadDownload(const std::string& path)
{
    if (MasterLoader::UsePlain)
        return ReadFile(Places::Persistent() / path, IfMissing::Silent);
    const std::optional<Bytes> file = ReadFile(Places::Persistent() / (path + ".enc"), IfMissing::Silent);
    return file ? std::optional(Config::Instance().AssetCipher().Decrypt(*file)) : std::nullopt;
}

MasterLoader::Source& TheSource()
{
    static MasterLoader::Source source = ReadDownload;
    return source;
}

// The time that DateOfTurns() returns. Empty until the first call, and again after ClearCacheAll().
std::optional<Date>& TheDateOfTurns()
{
    static std::optional<Date> date;
    return date;
}

std::vector<std::function<void()>>& Handlers()
{
    static std::vector<std::function<void()>> handlers;
    return handlers;
}

} // namespace

std::string MasterLoader::PathOf(std::string_view tableName)
{
    return fmt::format("{}{}.msgpack", DirectoryName, tableName);
}

std::optional<Bytes> MasterLoader::LoadBytes(std::string_view tableName)
{
    return TheSource()(PathOf(tableName));
}

MasterLoader::Source MasterLoader::SetSource(Source source)
{
    return std::exchange(TheSource(), std::move(source));
}

Date MasterLoader::DateOfTurns()
{
    std::optional<Date>& date = TheDateOfTurns();
    if (!date)
        date = DateTimeHelper::Now();
    return *date;
}

bool MasterLoader::HaveTurnsPassed()
{
    const std::optional<Date>& date = TheDateOfTurns();
    return date && RecurringDate::WeekOf(*date) != RecurringDate::WeekOf(DateTimeHelper::Now());
}

void MasterLoader::ClearCacheAll()
{
    TheDateOfTurns().reset();
    for (MasterTable* table : MasterTable::All())
        table->ClearCache();
    for (const std::function<void()>& handler : std::vector(Handlers()))
        RunGuarded(handler);
}

void MasterLoader::OnClearCacheAll(std::function<void()> handler)
{
    Handlers().push_back(std::move(handler));
}

} // namespace Orvel::AssetManagement
