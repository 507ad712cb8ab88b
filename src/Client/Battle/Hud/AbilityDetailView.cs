using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>A unit's face, the signs of all its abilities, and a row for each special one. It is as high as what it has to say.</summary>
public sealed class AbilityDetailView : BaseView
{
    const float Width = 780;
    const float IconSize = 84;

    readonly Panel _panel = Ui.Panel("");
    readonly Image _faceImage = new Image { TakesHits = false }.Sized(110, 110);
    readonly VerticalGroup _specialAbilityParent = Ui.Column().Gap(16);
    readonly HorizontalGroup _specialAbilityIconParent = Strip();
    readonly HorizontalGroup _abilityIconParent = Strip();
    readonly List<AbilityIconDetailView> _icons = [];

    public AbilityDetailView()
    {
        var head = Ui.Row(_faceImage, Titled("奥義", _specialAbilityIconParent), Titled("技", _abilityIconParent))
            .Gap(28)
            .Aligned(LayoutAlign.MiddleLeft);
        _panel.Place.Pin(.5f, 1).Sized(Width, 0);
        _panel
            .Holding(Ui.Column(head.FillAcross(), _specialAbilityParent.FillAcross()).Gap(20), new Padding(36, 36, 32, 36))
            .With(new FitToContent { Width = false });
        // Over the numbers, which are over everything else.
        _panel.With(new Canvas { OverridesSorting = true, SortingOrder = Layers.Screen + 2 });
        this.Put(_panel);
    }

    static HorizontalGroup Strip() => Ui.Row().Gap(12).High(IconSize);

    static VerticalGroup Titled(string title, HorizontalGroup strip) =>
        Ui.Column(Ui.Text(Type.Note, title), strip).Gap(4).Aligned(LayoutAlign.UpperLeft);

    public SceneObject Panel => _panel;

    public void Initialize(BattlePlayerUnitDTO unit, string faceName)
    {
        _icons.Clear();
        _specialAbilityParent.Object.DestroyChildren();
        _specialAbilityIconParent.Object.DestroyChildren();
        _abilityIconParent.Object.DestroyChildren();
        SetImage(_faceImage, faceName).Forget();
        foreach (var ability in unit.ActiveAbilities)
            _abilityIconParent.Put(Icon(ability, showsCount: true));
        foreach (var ability in unit.SpecialAbilities)
        {
            _specialAbilityIconParent.Put(Icon(ability, showsCount: true));
            _specialAbilityParent.Put(Row(ability));
        }
    }

    AbilityIconDetailView Icon(BattleActiveAbilityDTO ability, bool showsCount)
    {
        var icon = new AbilityIconDetailView(IconSize);
        icon.Initialize(ability, showsCount);
        _icons.Add(icon);
        return icon;
    }

    Card Row(BattleActiveAbilityDTO ability)
    {
        var name = Ui.Text(Type.Heading, ability.Name, TextAlign.MiddleLeft);
        var about = Ui.Text(Type.Note with { Wrap = true, LineSpacing = 6 }, ability.Description, TextAlign.MiddleLeft);
        var words = Ui.Column(name.FillAcross(), about.FillAcross()).Gap(4);
        return Ui.Card().Holding(Ui.Row(Icon(ability, showsCount: false), words.Grow()).Gap(20)).FillAcross();
    }

    /// <summary>The battle's clock has moved on.</summary>
    public void UpdateAbilityIconInfo()
    {
        foreach (var icon in _icons)
            icon.UpdateAbilityIconInfo();
    }
}
