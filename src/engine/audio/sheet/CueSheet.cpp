#include "engine/audio/sheet/CueSheet.h"

#include "core/Log.h"
#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/sheet/FlacCodec.h"
#include "engine/audio/sheet/OpusCodec.h"

namespace Engine {

CueSheet::CueSheet(CueSheetFile file) : _file(std::move(file)), _prepared(_file.Entries.size()) {}

std::vector<CueDescription> CueSheet::Cues() const
{
    return {_file.Entries.begin(), _file.Entries.end()};
}

std::shared_ptr<const Cue> CueSheet::Find(int id) const
{
    return Prepare(std::ranges::find(_file.Entries, id, &CueDescription::Id) - _file.Entries.begin());
}

std::shared_ptr<const Cue> CueSheet::Find(std::string_view name) const
{
    if (name.empty())
        return nullptr;
    return Prepare(std::ranges::find(_file.Entries, name, &CueDescription::Name) - _file.Entries.begin());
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
    Replace({}, mixer);
    _isClosed = true;
}

std::shared_ptr<const Cue> CueSheet::Prepare(std::size_t index) const
{
    if (index >= _prepared.size())
        return nullptr;
    if (_prepared[index])
        return _prepared[index];

    const CueSheetFile::Entry& entry = _file.Entries[index];
    try {
        auto sound = entry.Coding == CueCoding::Opus ? OpusCodec::Open(_file.SoundOf(entry), entry.SampleCount)
                                                     : FlacCodec::Decode(_file.SoundOf(entry));
        _prepared[index] = std::make_shared<const Cue>(Cue{entry, std::move(sound)});
    } catch (const std::runtime_error& error) {
        LOG_ERROR("Cue {} \"{}\" cannot be played: {}", entry.Id, entry.Name, error.what());
    }
    return _prepared[index];
}

} // namespace Engine
