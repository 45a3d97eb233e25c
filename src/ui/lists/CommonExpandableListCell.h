#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Information.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/lists/ExpandableVerticalListItemViewBase.h"

#include <optional>

// A title that can be opened to show a text, and a picture if there is one. In layouts, it has the style `expandable`.
// T derives from ICommonExpandableListCellData, or is a pointer to such an object.
template <class T> class CommonExpandableListCell : public ExpandableVerticalListItemViewBase<T> {
public:
    void UpdateData(const T& data) override
    {
        _data = data;
        _title->SetText(Article().GetTitle());
    }

protected:
    Task<> SetExpandDataAsync() override
    {
        if (!_data)
            co_return;
        _content->SetText(Article().GetContent());
        if (!_image)
            co_return;

        const std::string imageUrl = Article().GetImageUrl();
        _image->SetActive(!imageUrl.empty());
        if (imageUrl.empty())
            co_return;
        // The picture paths of notices already begin with "ondemand/".
        const std::string path = imageUrl.starts_with("ondemand/") ? imageUrl : "ondemand/" + imageUrl;
        co_await TextureExtensions::BindAsync(path, _image);
        if (_image->GetTexture())
            _image->NativeSize();
    }

    Ref<Node> ContentNode() const { return _content->GetNode(); }

    std::optional<T> _data;

private:
    const ICommonExpandableListCellData& Article() const
    {
        if constexpr (std::derived_from<T, ICommonExpandableListCellData>)
            return *_data;
        else
            return **_data;
    }

    Wired<Label> _title{this, "_title"};
    Wired<Label> _content{this, "_content"};
    Wired<TextureImage> _image{this, "_image", Optional};
};
