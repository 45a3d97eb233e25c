#include "engine/motion/Ease.h"

#include "engine/math/Angles.h"

#include <cmath>
#include <utility>

namespace Engine {

namespace {

// Each family of eases, such as the three of Sine, has one function for its In form. The Out and InOut forms are made
// from this function by mirroring it.
using InForm = float (*)(float);
enum class Form { In, Out, InOut };

constexpr float BackOvershoot = 1.70158f;
constexpr float ElasticPeriod = 0.3f;

// BackOvershoot and InOutBackOvershoot let the movement overshoot by a tenth of the whole way. The InOut form needs a
// larger number for that, because each of its halves covers only half of the way.
constexpr float InOutBackOvershoot = BackOvershoot * 1.525f;

template <int Exponent> float Power(float t)
{
    return static_cast<float>(std::pow(t, Exponent));
}

float Sine(float t)
{
    return 1 - std::cos(t * Pi / 2);
}

float Expo(float t)
{
    return std::exp2(10 * (t - 1));
}

float Circ(float t)
{
    return 1 - std::sqrt(1 - t * t);
}

float Elastic(float t)
{
    return Expo(t) * std::cos((t - 1) * 2 * Pi / ElasticPeriod);
}

template <float Overshoot> float Back(float t)
{
    return t * t * ((Overshoot + 1) * t - Overshoot);
}

// The height of a ball that falls and then bounces three times, played backwards. Each bounce takes half as long as the
// one before.
float Bounce(float t)
{
    const float x = (1 - t) * 2.75f;
    const auto arc = [x](float middle, float height) { return height - (x - middle) * (x - middle); };
    if (x < 1)
        return arc(0, 1);
    if (x < 2)
        return arc(1.5f, 0.25f);
    return x < 2.5f ? arc(2.25f, 0.0625f) : arc(2.625f, 0.015625f);
}

float ApplyForm(InForm in, Form form, float t)
{
    if (form == Form::In)
        return in(t);
    if (form == Form::Out)
        return 1 - in(1 - t);
    return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2;
}

float ThereBackAndThere(float t)
{
    return 1 - std::abs(1 - std::fmod(3 * t, 2.0f));
}

int Between(Ease first, Ease ease)
{
    return std::to_underlying(ease) - std::to_underlying(first);
}

} // namespace

float Eased(Ease ease, float fraction)
{
    static constexpr InForm Families[] = {
        Sine, Power<2>, Power<3>, Power<4>, Power<5>, Expo, Circ, Elastic, Back<BackOvershoot>, Bounce};

    if (!(fraction > 0))
        return 0;
    if (fraction >= 1)
        return 1;
    if (ease == Ease::Linear)
        return fraction;
    if (ease == Ease::InOutBack)
        return ApplyForm(Back<InOutBackOvershoot>, Form::InOut, fraction);
    if (ease == Ease::Flash)
        return ThereBackAndThere(fraction);
    if (ease >= Ease::InFlash && ease <= Ease::InOutFlash)
        return ApplyForm(Power<2>, Form(Between(Ease::InFlash, ease)), ThereBackAndThere(fraction));
    if (ease < Ease::InSine || ease > Ease::InOutBounce)
        ease = Ease::OutQuad;
    const int number = Between(Ease::InSine, ease);
    return ApplyForm(Families[number / 3], Form(number % 3), fraction);
}

const EnumTable& DescribeEnum(Ease)
{
    using enum Ease;
    static const EnumTable table{
        {Unset, "Unset"},           {Linear, "Linear"},
        {InSine, "InSine"},         {OutSine, "OutSine"},
        {InOutSine, "InOutSine"},   {InQuad, "InQuad"},
        {OutQuad, "OutQuad"},       {InOutQuad, "InOutQuad"},
        {InCubic, "InCubic"},       {OutCubic, "OutCubic"},
        {InOutCubic, "InOutCubic"}, {InQuart, "InQuart"},
        {OutQuart, "OutQuart"},     {InOutQuart, "InOutQuart"},
        {InQuint, "InQuint"},       {OutQuint, "OutQuint"},
        {InOutQuint, "InOutQuint"}, {InExpo, "InExpo"},
        {OutExpo, "OutExpo"},       {InOutExpo, "InOutExpo"},
        {InCirc, "InCirc"},         {OutCirc, "OutCirc"},
        {InOutCirc, "InOutCirc"},   {InElastic, "InElastic"},
        {OutElastic, "OutElastic"}, {InOutElastic, "InOutElastic"},
        {InBack, "InBack"},         {OutBack, "OutBack"},
        {InOutBack, "InOutBack"},   {InBounce, "InBounce"},
        {OutBounce, "OutBounce"},   {InOutBounce, "InOutBounce"},
        {Flash, "Flash"},           {InFlash, "InFlash"},
        {OutFlash, "OutFlash"},     {InOutFlash, "InOutFlash"},
    };
    return table;
}

} // namespace Engine
