#pragma once

#include <array>
#include <memory>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "core/Bytes.h"

namespace Engine {
struct Codec;
}

namespace Orvel::AssetManagement {

// The key of a row in a form that suits all tables. Keys are numbers, enumeration values, or tuples of up to three
// numbers, enumeration values and bools. Parts that a table does not use are 0.
using MasterKey = std::array<int, 3>;

class MasterNotFoundError : public std::out_of_range {
public:
    using std::out_of_range::out_of_range;
};

// One table of master data, for code that does not know the C++ type of the rows, such as the packer. Game code looks
// up rows with MasterBase instead. The table reads its file at the first lookup, and keeps the rows in the order of the
// file.
class MasterTable {
public:
    struct RowType {
        const Codec* Key;
        const Codec* Row;
        std::shared_ptr<void> (*Create)();
        MasterKey (*KeyOf)(const void* row);
    };

    explicit MasterTable(RowType type);
    MasterTable(const MasterTable&) = delete;
    ~MasterTable();

    static std::span<MasterTable* const> All();
    static MasterTable* Named(std::string_view name);

    const RowType& Type() const { return _type; }
    std::string Name() const;
    // The key as a text: "5", "Expert" or "(1, Full)".
    std::string KeyText(const MasterKey& key) const;
    // Returns the content of a table file with these rows, before encryption.
    Bytes Write(std::span<const void* const> rows) const;

    std::span<const void* const> Rows();
    const void* Find(const MasterKey& key);
    const void* Get(const MasterKey& key);
    [[noreturn]] void FailForNoMatch() const;

    // Makes the next lookup read the file again. Rows that were handed out stay valid.
    void ClearCache() { _current = nullptr; }

private:
    struct Load;

    const Load& Loaded();

    RowType _type;
    std::vector<std::unique_ptr<Load>> _loads;
    const Load* _current = nullptr;
};

} // namespace Orvel::AssetManagement
