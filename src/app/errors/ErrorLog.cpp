#include "app/errors/ErrorLog.h"

#include "app/errors/MaskSecrets.h"
#include "core/Format.h"
#include "core/RecordTable.h"
#include "core/Strings.h"
#include "framework/scene/SceneFiles.h"
#include "framework/scene/SceneManager.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"

namespace {

constexpr std::string_view FramePrefix = "  at ";
constexpr std::string_view EndOfTrace = "--- End of stack trace";
constexpr std::string_view UnknownPlace = " [0x00000] in <00000000000000000000000000000000>:0";

bool IsPlumbing(std::string_view line)
{
    constexpr std::array namespaces{"Engine::Detail::", "std::_Function_handler", "std::function"};
    if (line.starts_with(FramePrefix))
        line.remove_prefix(FramePrefix.size());
    return std::ranges::any_of(namespaces, [line](const char* name) { return line.starts_with(name); });
}

std::string Trimmed(std::string_view text)
{
    std::vector<std::string> lines;
    for (const std::string& line : Split(text, '\n')) {
        if (line.starts_with(EndOfTrace))
            break;
        if (!IsPlumbing(line))
            lines.push_back(ReplaceAll(line, UnknownPlace, ""));
    }
    return fmt::format("{}", fmt::join(lines, "\n"));
}

} // namespace

ErrorLog::ErrorLog(std::string_view message, std::string_view trace)
    : Date(Format("{0:yyyy/M/d HH:mm:ss}", DateTimeHelper::Now())),
      Log(MaskSecrets(Trimmed(message))),
      Trace(Trimmed(trace))
{
    if (Player::Data && Player::Data->Profile)
        Id = Player::Data->Profile->Id;
    if (const Type screen = Orvel::Scene::TypeOf(SceneManager::CurrentScene()))
        SceneName = screen.Name();
}

std::string ErrorLog::ToString() const
{
    return Format("{0}\n\n[Date]{1}\n[Scene]{2}\n[UserId]{3}\n\n{4}", Log, Date, SceneName, Id, Trace);
}

const RecordTable<ErrorLog>& ErrorLog::Describe()
{
    static const RecordTable<ErrorLog> table{
        "ErrorLog",
        {"Id", &ErrorLog::Id},
        {"SceneName", &ErrorLog::SceneName},
        {"Date", &ErrorLog::Date},
        {"Log", &ErrorLog::Log},
        {"Trace", &ErrorLog::Trace},
    };
    return table;
}
