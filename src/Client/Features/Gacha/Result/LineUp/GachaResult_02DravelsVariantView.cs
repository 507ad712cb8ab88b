/*
 * Builds a line-up from a template below this view and hands its director and packages to the
 * base, which hides the stage until it plays. A template without the settings component is refused
 * with an exception.
 */
namespace Tarvo.View.Gacha;

/// <summary>Shows a line-up that is loaded as a template.</summary>
public sealed class GachaResult_02DravelsVariantView : LineUpView
{
    public GachaResult_02DravelsVariantSettings CreateStage(ObjectTemplate template)
    {
        var settings = vInstantiate(template, Object).Get<GachaResult_02DravelsVariantSettings>()
            ?? throw new InvalidOperationException($"{template.Name} is no line-up.");
        SetStage(settings.Director, settings.Packages);
        return settings;
    }
}
