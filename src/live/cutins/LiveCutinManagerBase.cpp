#include "live/cutins/LiveCutinManagerBase.h"

#include "assets/downloads/RevisionManager.h"
#include "assets/sound/players/RodArudizu.h"
#include "core/Random.h"
#include "engine/audio/CueSheets.h"
#include "engine/audio/sheet/CueSheet.h"
#include "master/live/LiveCutinMaster.h"

using Shared::Objects::ClearRank;

REGISTER_COMPONENT(LiveCutinManagerBase);

// How long the line takes. A line without a voice still takes a while, so that its character can be seen.
float LiveCutinManagerBase::Line::Seconds() const
{
    constexpr float SilentLineSeconds = 1.2f;
    const std::shared_ptr<const Cue> cue = Acb ? Acb->Find(CueId) : nullptr;
    return cue && !cue->IsEndless() ? float(cue->LengthMs) * 0.001f : SilentLineSeconds;
}

Playback LiveCutinManagerBase::PlayGeneralVoice(LiveGeneralCueId cueId, int characterId, float volume)
{
    const auto speaker = characterId != 0
                             ? _generalAcbDic.find(characterId)
                             : std::next(_generalAcbDic.begin(), Random::Shared().Int(0, int(_generalAcbDic.size())));
    return speaker == _generalAcbDic.end() ? Playback() : Say({speaker->second.Acb, std::to_underlying(cueId)}, volume);
}

Playback LiveCutinManagerBase::PlayFullComboVoice(ClearRank rank)
{
    if (rank <= ClearRank::Normal)
        return {};
    return PlayGeneralVoice(
        rank == ClearRank::PerfectFullCombo ? LiveGeneralCueId::PerfectFullCombo : LiveGeneralCueId::FullCombo, 0);
}

auto LiveCutinManagerBase::LoadAcbAsync(std::string name) -> Task<Sheet>
{
    const std::string sheetName = "voice/ondemand/live/live_" + name;
    const std::string file = CueSheets::RelativePathOf(sheetName);
    if (!co_await RevisionManager::Instance()->DownloadAsync(file, {.MostAttempts = FewAttempts}))
        co_return nullptr;
    const Sheet sheet = Orvel::Sound::RodArudizu::GetOrAddAcb(sheetName);
    // Prepares all cues now. Preparing a cue when it is first played would halt the game in the middle of the song.
    if (sheet)
        co_await sheet->PrepareAllAsync();
    co_return sheet;
}

Task<> LiveCutinManagerBase::LoadGeneralAsync(std::vector<int> characterIds)
{
    _acbPlayer.emplace();
    std::vector<Task<Sheet>> loads;
    for (const int id : characterIds)
        loads.push_back(LoadAcbAsync(fmt::format("general_{:03}", id)));
    const std::vector<Sheet> sheets = co_await WhenAll(std::move(loads));
    for (std::size_t index = 0; index < sheets.size(); ++index)
        _generalAcbDic.insert_or_assign(characterIds[index], SortLines(sheets[index], characterIds[index]));
}

// Finds the lines that the character can say in each slot of a talk. The name of a cue contains the number of its slot,
// counted from 1. The motions come from the rows of LiveCutinMaster that name only this character, in this slot: the
// first row belongs to the first line, the second row to the second line. If there are more lines than rows, the
// remaining lines are left out.
auto LiveCutinManagerBase::SortLines(Sheet sheet, int characterId) -> GeneralData
{
    GeneralData data{sheet};
    for (int slot = 0; sheet && slot < SlotCount; ++slot) {
        const auto rows = LiveCutinMaster::Where(
            [&](const LiveCutinMaster* row) { return row->IsGeneral() && row->Item(slot) == characterId; });
        std::vector<Line>& lines = data.RandomLines[slot];
        for (const CueDescription& cue : sheet->Cues()) {
            if (cue.Name.contains(fmt::format("_{}_", slot + 1)) && lines.size() < rows.size())
                lines.push_back({sheet, cue.Id, rows[lines.size()]->GetMotion(slot)});
        }
    }
    return data;
}

auto LiveCutinManagerBase::RandomLine(int characterId, int slot) const -> Line
{
    const GeneralData& data = _generalAcbDic.at(characterId);
    const std::vector<Line>& lines = data.RandomLines.at(slot);
    return lines.empty() ? Line{data.Acb} : lines[Random::Shared().Int(0, int(lines.size()))];
}

Playback LiveCutinManagerBase::Say(const Line& line, float volume)
{
    if (!line.Acb)
        return {};
    _acbPlayer->SetCue(line.Acb, line.CueId);
    // The volume is set through the sends, which only affect the new line. AudioPlayer::SetVolume would also change
    // lines that are still being spoken.
    _acbPlayer->SetSend(BusName::VoiceReverb, 0.2f * volume);
    _acbPlayer->SetSend(BusName::Master, 0.8f * volume);
    return _acbPlayer->Start();
}
