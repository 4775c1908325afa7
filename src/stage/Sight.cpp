#include "stage/Sight.h"

#include "stage/Image.h"
#include "stage/NativeTextField.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "stage/ThreeSlice.h"
#include "stage/TiledImage.h"

namespace {

void lookAt(DisplayObject& object, const std::function<void(DisplayObject&)>& use)
{
    if (!object.visible() || object.alpha() == 0)
        return;
    if (const auto* container = dynamic_cast<Container*>(&object)) {
        for (int i = container->numChildren() - 1; i >= 0; --i)
            lookAt(*container->childAt(i), use);
    }
    use(object);
}

std::string pictureOf(const DisplayObject& object)
{
    if (const auto* image = dynamic_cast<const Image*>(&object))
        return image->texture().name();
    if (const auto* frame = dynamic_cast<const ThreeSlice*>(&object))
        return frame->texture().name();
    if (const auto* tiles = dynamic_cast<const TiledImage*>(&object))
        return tiles->texture().name();
    return {};
}

}

void lookAround(const std::function<void(DisplayObject&)>& use)
{
    lookAt(Stage::instance(), use);
}

std::string captionOf(const DisplayObject& object)
{
    if (const auto* text = dynamic_cast<const TextField*>(&object))
        return text->text();
    if (const auto* field = dynamic_cast<const NativeTextField*>(&object))
        return field->text();
    return {};
}

bool isCalled(const DisplayObject& object, const std::string& what)
{
    return object.name() == what || captionOf(object) == what || pictureOf(object) == what;
}
