#pragma once

#include "engine/audio/sheet/CueSheetFile.h"
#include "engine/tasks/Task.h"

namespace Engine {

class Mixer;

// The cues of one file. Each cue is prepared for playing when it is first requested. To open a sheet, use `CueSheets`.
class CueSheet : public std::enable_shared_from_this<CueSheet> {
public:
    explicit CueSheet(CueSheetFile file);

    // All cues, in the order of the file.
    std::vector<CueDescription> Cues() const;
    // Returns null if there is no such cue or its sound is damaged. Logs the reason, unless the name is empty.
    std::shared_ptr<const Cue> Find(int id) const;
    std::shared_ptr<const Cue> Find(std::string_view name) const;
    // Opens or decodes the sounds of all cues on a worker thread. Without this call, Find() does so on the calling
    // thread when a cue is first requested, which can visibly halt the game.
    Task<> PrepareAllAsync() const;

    // Replace() and Close() stop the sounds that are playing from this sheet. A closed sheet has no cues.
    void Replace(CueSheetFile file, Mixer& mixer);
    void Close(Mixer& mixer);
    bool IsClosed() const { return _isClosed; }

private:
    std::shared_ptr<const Cue> FindBy(auto member, const auto& value) const;

    std::shared_ptr<const CueSheetFile> _file;
    mutable std::vector<std::shared_ptr<const Cue>> _prepared; // by the index of the entry; null until it is prepared
    bool _isClosed = false;
};

} // namespace Engine
