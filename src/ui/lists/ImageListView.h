#pragma once

#include "engine/graphics/TextureImage.h"
#include "framework/list/HorizontalGridListManager.h"

class ImageListCell : public ListItemViewBase<std::string> {
public:
    void UpdateData(const std::string& path) override;

private:
    Wired<TextureImage> _image{this, "_image"};
};

// A strip of pictures, given by their paths.
class ImageListView : public HorizontalGridListManager<ImageListCell, std::string> {};
