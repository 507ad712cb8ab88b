using Tarvo.Art;

namespace Tarvo.View.Home;

/// <summary>A strip of paper for <see cref="SideButton"/>s, which fits the visible ones.</summary>
static class ButtonRail
{
    const float Margin = 8;

    public const float Width = SideButton.Width + 2 * Margin;

    /// <summary>Keeps its upper edge in place as it grows.</summary>
    public static LineGroup Column(params ReadOnlySpan<SceneObject> buttons) => OnPaper(Ui.Column(buttons), .5f);

    /// <param name="side">The point that stays in place as it grows: 0 left, 1 right.</param>
    public static LineGroup Row(float side) => OnPaper(Ui.Row(), side);

    static LineGroup OnPaper(LineGroup buttons, float side)
    {
        var paper = new Sticker("button-rail", static (c, r) => c.Sticker(Shape.Round(r, 32), Ink.Fill(Palette.Paper)))
        {
            TakesHits = true,
        };
        buttons.Place.Pivot = new(side, 1);
        return buttons.Gap(0).Padded(Margin, Margin).Fit().With(paper);
    }
}
