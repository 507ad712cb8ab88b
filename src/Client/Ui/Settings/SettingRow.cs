using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A row of a settings page: the name and the description on the left, the controls on the right.</summary>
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
        // Centre the texts if the row is higher.
        var words = new SceneObject("Words").Put(title, note);
        (words.Place.AnchorMin, words.Place.AnchorMax, words.Place.SizeDelta) = (new(0, .5f), new(1, .5f), new(0, Height));
        return new Card().Sized(Width, Height).Put(words, row);
    }

    /// <summary>A setting that is on or off.</summary>
    public static SceneObject Switch(string name, string about, CustomToggle toggle) => Of(name, about, toggle.Named(name));

    /// <summary>A page of a dialog. All pages are in the same place, and one of them is shown. Its rows share the height.</summary>
    public static VerticalGroup Page(params ReadOnlySpan<SceneObject> rows)
    {
        var page = Ui.Column(rows);
        (page.Align, page.Spacing, page.ExpandHeight) = (LayoutAlign.UpperCenter, 24, true);
        page.Place.Stretch();
        return page;
    }
}
