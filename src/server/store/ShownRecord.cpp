#include "server/store/ShownRecord.h"

#include "core/RecordTable.h"
#include "core/Serializer.h"

namespace Server {
namespace {

using Kind = Codec::Kind;

std::map<const Codec*, const ShownRecordBase*>& ShownRecords()
{
    static std::map<const Codec*, const ShownRecordBase*> records;
    return records;
}

Bytes Encode(const Codec& codec, const void* value)
{
    MessagePackWriter writer;
    WriteValue(writer, codec, value);
    return writer.Take();
}

struct Element {
    Bytes Key; // the encoded key; for an element of a list, the encoded element itself
    const void* Value;
};

std::vector<Element> ElementsOf(const Codec& codec, const void* container)
{
    std::vector<Element> elements;
    codec.Visit(container, [&](const void* key, const void* element) {
        elements.push_back({key ? Encode(*codec.Key, key) : Encode(*codec.Element, element), element});
    });
    return elements;
}

const void* Find(const std::vector<Element>& elements, const Bytes& key)
{
    const auto found = std::ranges::find(elements, key, &Element::Key);
    return found == elements.end() ? nullptr : found->Value;
}

// Merges a service's changes into a stored record. `stored` is the whole record. `shown` is the copy that the service
// got, in which some values were hidden, such as cards that an update has withdrawn. `changed` is this copy with the
// service's changes. Hidden values are kept, unless the service has put a new value in their place.
class Merging {
public:
    Bytes Take() { return _writer.Take(); }

    void Write(const Codec& codec, const void* stored, const void* shown, const void* changed)
    {
        const Bytes seen = Encode(codec, shown);
        if (seen == Encode(codec, changed))
            return WriteValue(_writer, codec, stored);
        if (seen == Encode(codec, stored))
            return WriteValue(_writer, codec, changed);

        switch (codec.Is) {
        case Kind::Record:
            return WriteRecord(codec.Record(), stored, shown, changed);
        case Kind::Nullable:
            if (codec.Content(stored) && codec.Content(shown) && codec.Content(changed))
                return Write(*codec.Element, codec.Content(stored), codec.Content(shown), codec.Content(changed));
            return WriteValue(_writer, codec, changed);
        case Kind::Map:
            return WriteMap(codec, stored, shown, changed);
        case Kind::List:
            if (codec.Count(stored) == codec.Count(shown))
                return WriteSlots(codec, stored, shown, changed);
            return WriteList(codec, stored, shown, changed);
        default:
            return WriteValue(_writer, codec, changed);
        }
    }

private:
    void WriteRecord(const RecordDescription& description, const void* stored, const void* shown, const void* changed)
    {
        _writer.WriteArrayHeader(description.KeyCount());
        for (int key = 0; key < description.KeyCount(); ++key) {
            if (const RecordDescription::Member* member = description.Find(key))
                Write(*member->Type, member->In(stored), member->In(shown), member->In(changed));
            else
                _writer.WriteNil();
        }
    }

    void WriteMap(const Codec& codec, const void* stored, const void* shown, const void* changed)
    {
        const auto before = ElementsOf(codec, stored), seen = ElementsOf(codec, shown);
        const auto after = ElementsOf(codec, changed);
        const auto isKept = [&](const Element& entry) { return Find(after, entry.Key) || !Find(seen, entry.Key); };
        const auto isNew = [&](const Element& entry) { return !Find(before, entry.Key); };

        _writer.WriteMapHeader(std::ranges::count_if(before, isKept) + std::ranges::count_if(after, isNew));
        for (const Element& entry : before) {
            if (!isKept(entry))
                continue;
            const void* shownValue = Find(seen, entry.Key);
            const void* changedValue = Find(after, entry.Key);
            _writer.WriteRaw(entry.Key);
            if (shownValue && changedValue)
                Write(*codec.Element, entry.Value, shownValue, changedValue);
            else
                WriteValue(_writer, *codec.Element, changedValue ? changedValue : entry.Value);
        }
        for (const Element& entry : after) {
            if (!isNew(entry))
                continue;
            _writer.WriteRaw(entry.Key);
            WriteValue(_writer, *codec.Element, entry.Value);
        }
    }

    // Writes a list in which hidden entries were not removed for the service but replaced, for example by 0, such as
    // the cards of a deck. Where the service has left the replacement unchanged, the stored entry is written.
    void WriteSlots(const Codec& codec, const void* stored, const void* shown, const void* changed)
    {
        const auto before = ElementsOf(codec, stored), seen = ElementsOf(codec, shown);
        const auto after = ElementsOf(codec, changed);
        _writer.WriteArrayHeader(after.size());
        for (std::size_t slot = 0; slot < after.size(); ++slot) {
            if (slot < before.size())
                Write(*codec.Element, before[slot].Value, seen[slot].Value, after[slot].Value);
            else
                WriteValue(_writer, *codec.Element, after[slot].Value);
        }
    }

    // Writes a list from which hidden entries were removed for the service. `stored` is the whole list, `shown` is what
    // the service got, and `changed` is what the service made of it. Writes `changed`, with the hidden entries back at
    // their former places.
    void WriteList(const Codec& codec, const void* stored, const void* shown, const void* changed)
    {
        const auto before = ElementsOf(codec, stored), seen = ElementsOf(codec, shown);
        auto merged = ElementsOf(codec, changed);
        for (std::size_t place = 0, met = 0; place < before.size(); ++place) {
            if (met < seen.size() && before[place].Key == seen[met].Key)
                ++met;
            else if (!Find(merged, before[place].Key))
                merged.insert(merged.begin() + std::min(place, merged.size()), before[place]);
        }
        _writer.WriteArrayHeader(merged.size());
        for (const Element& element : merged)
            WriteValue(_writer, *codec.Element, element.Value);
    }

    MessagePackWriter _writer;
};

} // namespace

ShownRecordBase::ShownRecordBase(const Codec& codec, std::shared_ptr<void> (*make)(), Keep keep)
    : _codec(codec), _make(make), _keep(std::move(keep))
{
    ShownRecords()[&codec] = this;
}

const ShownRecordBase* ShownRecordBase::Of(const Codec& codec)
{
    const auto found = ShownRecords().find(&codec);
    return found == ShownRecords().end() ? nullptr : found->second;
}

bool ShownRecordBase::LeaveOut(void* record) const
{
    TableFilter filter;
    _keep(record, filter);
    return filter.HasChanged();
}

Bytes ShownRecordBase::MergeWithStored(const Bytes& stored, const void* changed) const
{
    const auto whole = _make(), shown = _make();
    Deserialize(stored, _codec, whole.get());
    Deserialize(stored, _codec, shown.get());
    if (!LeaveOut(shown.get()))
        return Encode(_codec, changed);
    Merging merging;
    merging.Write(_codec, whole.get(), shown.get(), changed);
    return merging.Take();
}

} // namespace Server
