#pragma once

#include "core/Bytes.h"
#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Converts the commands of a script into a text for people who do not work with the script itself, for example a list
// of the lines that must be recorded.
class IADVExportDataConverter {
public:
    virtual ~IADVExportDataConverter() = default;

    // These three are called for each scene, in this order. ReadCommand() is called once for each command.
    virtual void Initialize() = 0;
    virtual void ReadCommand(const ADVCommandBase& command) = 0;
    virtual std::string GetExportData() = 0;

    virtual std::string FileExt() const = 0;
    // Returns the bytes to write to the file.
    virtual Bytes ExportEncoding(const std::string& text) const { return Bytes(text.begin(), text.end()); }
};

} // namespace Orvel::ADV
