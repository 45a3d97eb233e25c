#include "engine/audio/sheet/CueSheet.h"

#include "core/Log.h"
#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/sheet/FlacCodec.h"
#include "engine/audio/sheet/OpusCodec.h"
#include "engine/tasks/Workers.h"

namespace Engine {
namespace {

std::shared_ptr<const Cue> Decode(const CueSheetFile& file, const CueSheetFile::Entry& entry)
{
    try {
        auto sound = entry.Coding == CueCoding::Opus ? OpusCodec::Open(file.SoundOf(entry), entry.SampleCount)
                                                     : FlacCodec::Decode(file.SoundOf(entry));
        return std::make_shared<const Cue>(Cue{entry, std::move(sound)});
    } catch (const std::runtime_error& error) {
        LOG_ERROR("Cue {} \"{}\" of the cue sheet {} cannot be played: {}", entry.Id, entry.Name, file.Name,
                  error.what());
        return nullptr;
    }
}

} // namespace

CueSheet::CueSheet(CueSheetFile file)
    : _file(std::make_shared<CueSheetFile>(std::move(file))), _prepared(_file->Entries.size())
{
}

std::vector<CueDescription> CueSheet::Cues() const
{
    return {_file->Entries.begin(), _file->Entries.end()};
}

std::shared_ptr<const Cue> CueSheet::Find(int id) const
{
    return FindBy(&CueDescription::Id, id);
}

std::shared_ptr<const Cue> CueSheet::Find(std::string_view name) const
{
    return name.empty() ? nullptr : FindBy(&CueDescription::Name, name);
}

void CueSheet::Replace(CueSheetFile file, Mixer& mixer)
{
    for (const auto& cue : _prepared)
        if (cue)
            mixer.StopAllOf(*cue);
    *this = CueSheet(std::move(file));
}

void CueSheet::Close(Mixer& mixer)
{
    Replace({.Name = _file->Name}, mixer);
    _isClosed = true;
}

Task<> CueSheet::PrepareAllAsync() const
{
    const auto file = _file;
    const auto cues = co_await OnWorker([file] {
        std::vector<std::shared_ptr<const Cue>> decoded;
        for (const CueSheetFile::Entry& entry : file->Entries)
            decoded.push_back(Decode(*file, entry));
        return decoded;
    });
    for (std::size_t index = 0; file == _file && index < cues.size(); ++index) {
        if (!_prepared[index])
            _prepared[index] = cues[index];
    }
}

std::shared_ptr<const Cue> CueSheet::FindBy(auto member, const auto& value) const
{
    const std::size_t index = std::ranges::find(_file->Entries, value, member) - _file->Entries.begin();
    if (index == _prepared.size()) {
        LOG_WARNING("The cue sheet {} has no cue {}", _file->Name, value);
        return nullptr;
    }
    if (!_prepared[index])
        _prepared[index] = Decode(*_file, _file->Entries[index]);
    return _prepared[index];
}

} // namespace Engine
