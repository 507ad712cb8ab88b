using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>The buttons of a dialog: "no" on the left, "yes" on the right. A single one is in the middle.</summary>
public sealed class ButtonRow : Component
{
    public const float Height = 112;

    readonly HorizontalGroup _group = new()
    {
        Spacing = 32,
        Align = LayoutAlign.MiddleCenter,
        ExpandHeight = true,
    };

    public ButtonRow(params ReadOnlySpan<CustomButton> buttons)
    {
        this.With(_group);
        Place.Sized(864, Height);
        foreach (var button in buttons)
        {
            button.Place.Size = new(416, Height);
            this.Put(button);
        }
    }

    /// <summary>Divides the width again when buttons appear or disappear.</summary>
    protected override void OnFrame()
    {
        var shown = 0;
        for (var i = 0; i < Object.Children.Count; i++)
            shown += Object.Children[i].ActiveSelf ? 1 : 0;
        _group.ExpandWidth = shown > 1;
    }
}
