/*
 * Lays out a two-pane console and makes the parts that go into it: sections, rows, collapsible
 * groups, texts and pictures. AddSection puts a header in the left pane and a content pane of the
 * same name in the right one, and a toggle on the header switches that content. Callers then fill
 * the returned content through the Create methods, which hand back the innermost container for
 * further children. The shared name is the only link between header and content when sections are
 * removed.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.Shared;

/// <summary>
/// A developers' console in two panes: the sections on the left, and the content of the selected one on the right. Groups in a section can
/// be collapsed.
/// </summary>
public sealed class SplitLayoutView : Component
{
    public const float ContentNormalHeight = 50;
    public const int DefaultFontSize = 48;
    const float Spacing = 8;
    const float SectionsWidth = 420;
    const float SectionHeight = 100;
    const float FoldButtonSize = 40;

    /// <summary>
    /// The order is a contract: the properties below take pictures 0, 1 and 2 as open marker, plus
    /// and minus. This field must also stay above _signPictures, because static initialisers run
    /// from top to bottom and the next one reads its length.
    /// </summary>
    static readonly string[] _signs = [Sign.Next, Sign.Plus, Sign.Minus];
    static readonly SpriteRow _signPictures = new(_signs.Length, 50, 50, static (c, r, i) =>
        Sign.Draw(c, _signs[i], r.MidX, r.MidY, r.Width * .8f, SKColors.White)
    );

    public SplitLayoutView()
    {
        Place.Stretch();
        (SectionView, ContentView) = (Pane("Sections").With(new ToggleGroup()), Pane("Contents"));
        var (sections, contents) = (Ui.Scroll(SectionView), Ui.Scroll(ContentView));
        (sections.Place.AnchorMin, sections.Place.AnchorMax, sections.Place.Pivot) = (Vector2.Zero, Vector2.UnitY, Vector2.Zero);
        sections.Place.SizeDelta = new Vector2(SectionsWidth, 0);
        // Starts from the column's width, 420 + 40 = 460, so a change of SectionsWidth moves both
        // panes together.
        contents.Place.Stretch(SectionsWidth + 40, 0, 32, 0);
        this.Put(sections, contents);
    }

    public SceneObject SectionView { get; }
    public SceneObject ContentView { get; }

    /// <summary>Marks the section that is open.</summary>
    public Sprite ToggleRightArrow { get; set; } = _signPictures[0];
    public Sprite TogglePlusButton { get; set; } = _signPictures[1];
    public Sprite ToggleMinusButton { get; set; } = _signPictures[2];
    public TextStyle DefaultFont { get; set; } = Type.OnPicture;
    /// <summary>
    /// Read whenever a pane or line is made. The two outer panes are built in the constructor and
    /// so have 16; a value set afterwards reaches only later parts.
    /// </summary>
    public Padding DefaultPaddingOffset { get; set; } = 16;

    /// <summary>Adds a section. The first one is open until another is selected.</summary>
    public (SceneObject Header, SceneObject Content) AddSection(string sectionName)
    {
        var content = CreateSectionContent(sectionName);
        var (title, marker) = (CreateText(sectionName), CreateImage(ToggleRightArrow));
        title.Style = title.Style with { Shrink = true };
        var header = Line(sectionName, title.Grow(), marker).High(SectionHeight).With(new Image { Color = Palette.Night.Fade(.4f) });
        var toggle = header.Object.Add(new Toggle());
        // Must run before the header is put into SectionView: the count is 0 only for the first
        // section, which therefore starts open. The same holds for the next section added after
        // all have been removed.
        toggle.SetWithoutNotify(SectionView.Children.Count == 0);
        toggle.Group = SectionView.Get<ToggleGroup>();
        // One handler switches content and marker together, so the arrow can't point at a hidden
        // section. Hiding the marker by its alpha leaves it in the row.
        toggle.ValueObservable.Subscribe(isOn => (content.Active, marker.Alpha) = (isOn, isOn ? 1 : 0)).AddTo(toggle);
        SectionView.Put(header);
        return (header, content);
    }

    /// <summary>
    /// Names the pane after the section, which DestroyInActiveSection relies on. Called directly,
    /// it gives content without a header, and thus without a toggle to switch it.
    /// </summary>
    public SceneObject CreateSectionContent(string sectionName)
    {
        var content = Pane(sectionName);
        ContentView.Put(content);
        return content;
    }

    /// <summary>
    /// A default argument must be a compile-time constant, so white is expressed as null and filled
    /// in here.
    /// </summary>
    public Label CreateText(
        string text,
        int fontSize = DefaultFontSize,
        SKColor? color = null,
        TextAlign textAnchor = TextAlign.MiddleLeft
    ) => Ui.Text(DefaultFont with { Size = fontSize, Color = color ?? SKColors.White }, text, textAnchor).Named("Text");

    public static Image CreateImage(Sprite sprite, float size = ContentNormalHeight) =>
        new Image(sprite).Named("Image").Wide(size).High(size);

    /// <summary>Adds a row, with its title above if it has one. Children of the result are side by side.</summary>
    public SceneObject CreateHorizontalGroup(SceneObject parent, string groupName = "")
    {
        var (group, row) = (Pane(groupName), Line("Horizontal"));
        (row.ExpandWidth, row.ExpandHeight) = (true, true);
        // An empty name leaves out the title, but the row still sits in its own padded group.
        if (groupName.Length > 0)
            group.Put(CreateText(groupName));
        parent.Put(group.Put(row));
        return row;
    }

    /// <summary>Adds a group that can be collapsed. Children of the result are below each other.</summary>
    public SceneObject CreateVerticalGroup(SceneObject parent, string groupName)
    {
        var sign = CreateImage(ToggleMinusButton, FoldButtonSize).Named("button");
        var (button, body) = (Ui.Touchable(sign), Pane(groupName + "Vertical"));
        var line = new Image { Color = SKColors.White, TakesHits = false }
            .Named("line")
            .Wide(2)
            .FillAcross();
        // The rule and the body share one row, so hiding the row folds both away while the header
        // with its button stays.
        var row = Line(groupName + "Horizontal", line, body.Grow());
        parent.Put(Pane(groupName).Put(Line("header", button, CreateText(groupName).Grow()), row));
        button
            .Clicked.Subscribe(_ =>
            {
                // The sign is chosen after the flip and shows what the next click will do: an open
                // row becomes inactive and gets the plus. The pictures are read at the click, so a
                // changed property takes effect then.
                row.Object.Active = !row.Object.ActiveSelf;
                sign.Sprite = row.Object.ActiveSelf ? ToggleMinusButton : TogglePlusButton;
            })
            .AddTo(button);
        return body;
    }

    /// <summary>Removes all sections but these.</summary>
    public void DestroyInActiveSection(IReadOnlyCollection<string> activeSectionNames)
    {
        // Headers and contents are matched by name in one pass. ToArray takes a snapshot first,
        // since destroying children while walking the live lists could disturb the walk.
        foreach (var thing in SectionView.Children.Concat(ContentView.Children).ToArray())
            if (!activeSectionNames.Contains(thing.Name))
                thing.Destroy();
    }

    VerticalGroup Pane(string name) =>
        new VerticalGroup { ExpandWidth = true }
            .Gap(Spacing)
            .Padded(DefaultPaddingOffset)
            .Aligned(LayoutAlign.UpperLeft)
            .Named(name);

    HorizontalGroup Line(string name, params ReadOnlySpan<SceneObject> parts) =>
        Ui.Row(parts).Gap(Spacing).Padded(DefaultPaddingOffset).Aligned(LayoutAlign.MiddleLeft).Named(name);
}
