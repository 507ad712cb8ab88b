using System.Numerics;
using Mirel.Engine;
using R3;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>
/// A console for developers in two panes: sections to choose from at the left, what belongs to the chosen one at the right. Groups in a
/// section can be folded up.
/// </summary>
public sealed class SplitLayoutView : Component
{
    const float ContentNormalHeight = 50;
    const float Gap = 16;
    const float HeaderWidth = 420;

    readonly VerticalGroup _sectionView = Pane();
    readonly VerticalGroup _contentView = Pane();
    readonly ToggleGroup _toggles = new();

    public SplitLayoutView()
    {
        Place.Stretch();
        _sectionView.With(_toggles);
        var (sections, contents) = (Ui.Scroll(_sectionView), Ui.Scroll(_contentView));
        (sections.Place.AnchorMin, sections.Place.AnchorMax, sections.Place.Pivot) = (Vector2.Zero, Vector2.UnitY, Vector2.Zero);
        sections.Place.SizeDelta = new Vector2(HeaderWidth, 0);
        contents.Place.Stretch(HeaderWidth + 40, 0, 32, 0);
        this.Put(sections, contents);
    }

    static VerticalGroup Pane() => Down(new VerticalGroup());

    static VerticalGroup Down(VerticalGroup group)
    {
        (group.ControlWidth, group.ControlHeight, group.ExpandWidth) = (true, true, true);
        (group.Padding, group.Spacing, group.Align) = (Gap, Gap, LayoutAlign.UpperLeft);
        return group;
    }

    /// <summary>The first section is open; choosing another one shows its content instead.</summary>
    public (SceneObject Header, SceneObject Content) AddSection(string sectionName)
    {
        var content = CreateSectionContent(sectionName);
        var header = Ui.Tab(sectionName).Named(sectionName);
        var isFirst = _sectionView.Object.Children.Count == 0;
        _sectionView.Put(header);
        header.Group = _toggles;
        header.IsOn = isFirst;
        content.Active = isFirst;
        header.Changed.Subscribe(isOn => content.Active = isOn).AddTo(header);
        return (header, content);
    }

    public SceneObject CreateSectionContent(string sectionName)
    {
        var content = Pane().Named(sectionName);
        _contentView.Put(content);
        return content;
    }

    public static Label CreateText(string text, TextStyle? style = null, TextAlign align = TextAlign.MiddleLeft) =>
        Ui.Text(style ?? Type.OnPicture, text, align).Named("Text");

    /// <summary>A row with its title, if any, above. What is put into the answer stands side by side.</summary>
    public static SceneObject CreateHorizontalGroup(SceneObject parent, string groupName = "")
    {
        var group = Pane().Named(groupName);
        if (groupName.Length > 0)
            group.Put(CreateText(groupName));
        var row = new HorizontalGroup
        {
            ControlWidth = true,
            ControlHeight = true,
            ExpandWidth = true,
            Spacing = Gap,
        }.Named("Horizontal");
        parent.Put(group.Put(row));
        return row;
    }

    /// <summary>A group that can be folded up. What is put into the answer stands below each other.</summary>
    public static SceneObject CreateVerticalGroup(SceneObject parent, string groupName)
    {
        var fold = Ui.IconButton(Art.Sign.Minus, size: ContentNormalHeight);
        var unfold = Ui.IconButton(Art.Sign.Plus, size: ContentNormalHeight).Hidden();
        var header = new HorizontalGroup { Spacing = Gap, Align = LayoutAlign.MiddleLeft }
            .Put(fold, unfold, CreateText(groupName))
            .Named("header");
        var body = Pane().Named(groupName + "Vertical");
        var line = new Image { Color = SKColors.White, TakesHits = false }.Sized(2, 0);
        line.With(new LayoutElement { PreferredWidth = 2, FlexibleHeight = 1 });
        body.With(new LayoutElement { FlexibleWidth = 1 });
        var row = new HorizontalGroup { ControlWidth = true, ControlHeight = true }
            .Put(line, body)
            .Named(groupName + "Horizontal");
        parent.Put(Pane().Put(header, row).Named(groupName));
        fold.Clicked.Subscribe(_ => Show(false)).AddTo(fold);
        unfold.Clicked.Subscribe(_ => Show(true)).AddTo(unfold);
        return body;

        void Show(bool isOpen) => (row.Object.Active, fold.Object.Active, unfold.Object.Active) = (isOpen, isOpen, !isOpen);
    }

    /// <summary>Removes all sections but these.</summary>
    public void DestroyInActiveSection(IReadOnlyCollection<string> activeSectionNames)
    {
        foreach (var thing in _sectionView.Object.Children.Concat(_contentView.Object.Children).ToArray())
            if (!activeSectionNames.Contains(thing.Name))
                thing.Destroy();
    }
}
