#pragma once

#include "engine/audio/sheet/CueSheetFile.h"
#include "engine/tasks/Task.h"

namespace Engine {

class Mixer;

// The cues of one file. Each is made ready to play when it is first asked for. The game gets its sheets from
// `CueSheets`.
class CueSheet : public std::enable_shared_from_this<CueSheet> {
public:
    explicit CueSheet(CueSheetFile file);

    // In the order of the file.
    std::vector<CueDescription> Cues() const;
    // Null for a cue that is not there, and with an error in the log for one whose sound is damaged.
    std::shared_ptr<const Cue> Find(int id) const;
    std::shared_ptr<const Cue> Find(std::string_view name) const;
    // Makes them all ready on a worker, for where a halt would be seen.
    Task<> PrepareAllAsync() const;

    // Both stop what plays from the sheet. A closed sheet has no cues.
    void Replace(CueSheetFile file, Mixer& mixer);
    void Close(Mixer& mixer);
    bool IsClosed() const { return _isClosed; }

private:
    std::shared_ptr<const Cue> Prepare(std::size_t index) const;

    std::shared_ptr<const CueSheetFile> _file;
    mutable std::vector<std::shared_ptr<const Cue>> _prepared; // by the index of the entry
    bool _isClosed = false;
};

} // namespace Engine
