#pragma once

#include "core/Bytes.h"
#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Turns the commands of a script into a text for other people, such as the lines for a recording.
class IADVExportDataConverter {
public:
    virtual ~IADVExportDataConverter() = default;

    // These three, in this order, for each scene.
    virtual void Initialize() = 0;
    virtual void ReadCommand(const ADVCommandBase& command) = 0;
    virtual std::string GetExportData() = 0;

    virtual std::string FileExt() const = 0;
    // The text as the file is to hold it.
    virtual Bytes ExportEncoding(const std::string& text) const { return Bytes(text.begin(), text.end()); }
};

} // namespace Orvel::ADV
