using Mirel.Engine;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A line of a settings page: what it is about on the left, what sets it on the right.</summary>
static class SettingRow
{
    public const float Width = 1080;
    const float Height = 104;

    public static SceneObject Of(string name, string about, params ReadOnlySpan<SceneObject> controls)
    {
        var (title, note) = (Ui.Text(Type.Heading, name, TextAlign.MiddleLeft), Ui.Text(Type.Note, about, TextAlign.MiddleLeft));
        var row = Ui.Row(controls);
        (row.Spacing, row.Align, row.ControlWidth, row.ControlHeight) = (28, LayoutAlign.MiddleRight, false, false);
        row.Place.Stretch(320, 8, 36, 8);
        title.Place.Stretch(36, about.Length > 0 ? 42 : 8, 200, 8);
        note.Place.Stretch(36, 14, 200, 60);
        return new Card().Sized(Width, Height).Put(title, note, row);
    }

    /// <summary>A setting that is on or off.</summary>
    public static SceneObject Switch(string name, string about, CustomToggle toggle) => Of(name, about, toggle.Named(name));

    /// <summary>The pages of a dialog lie on each other; one of them is shown.</summary>
    public static VerticalGroup Page(params ReadOnlySpan<SceneObject> rows)
    {
        var page = Ui.Column(rows);
        (page.Align, page.Spacing) = (LayoutAlign.UpperCenter, 24);
        page.Place.Stretch();
        return page;
    }
}
