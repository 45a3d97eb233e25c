#pragma once

#include "core/OrderedMap.h"
#include "engine/math/Vector2.h"
#include "engine/tasks/Task.h"

namespace Orvel::ADV {

// The tables that tell what the short names in scripts stand for. Each is a text file with lines "name:value" or
// "name:x:y".
class ADVTable {
public:
    template <class T> using Table = OrderedMap<std::string, T>;

    // Loads all tables, unless they were already loaded for the current revision of the resources. When a file is
    // missing, its table is empty.
    static Task<> LoadAllAsync();
    static void ClearInitializedFlag() { _loadedRevision.reset(); }

    static const Table<Vector2>& CharacterFacePosition() { return _characterFacePosition; }
    static const Table<int>& CharacterId() { return _characterId; }
    static const Table<int>& FaceId() { return _faceId; }
    static const Table<std::string>& BGM() { return _bgm; }
    static const Table<std::string>& SE() { return _se; }
    static const Table<Vector2>& Position() { return _position; }
    static const Table<std::string>& Item() { return _item; }
    static const Table<std::string>& Background() { return _background; }
    static const Table<int>& BackgroundTransition() { return _backgroundTransition; }
    static const Table<std::string>& CharacterTint() { return _characterTint; }
    static const Table<std::string>& Effect() { return _effect; }

    static std::string Resolve(const Table<std::string>& table, const std::string& name)
    {
        return ValueOr(table, name, name);
    }

    template <class T> static T ValueOr(const Table<T>& table, const std::string& name, T otherwise)
    {
        const T* value = table.Find(name);
        return value ? *value : otherwise;
    }

private:
    static inline Table<Vector2> _characterFacePosition, _position;
    static inline Table<int> _characterId, _faceId, _backgroundTransition;
    static inline Table<std::string> _bgm, _se, _item, _background, _characterTint, _effect;
    static inline std::optional<std::uint32_t> _loadedRevision;
};

} // namespace Orvel::ADV
