using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class AbilityDetailView : BaseView
{
    const float Width = 780;
    const float RowHeight = 132;

    readonly Panel _panel = Ui.Panel("");
    readonly Image _faceImage = new Image { TakesHits = false }.Sized(110, 110);
    readonly VerticalGroup _specialAbilityParent = new() { Spacing = 10, Align = LayoutAlign.UpperLeft };
    readonly HorizontalGroup _abilityIconParent = new() { Spacing = 14, Align = LayoutAlign.MiddleLeft };
    readonly List<AbilityIconDetailView> _icons = [];

    public AbilityDetailView()
    {
        _panel.Place.Pin(.5f, 1).Sized(Width, 300);
        _faceImage.Spot(36, 40, 110, 110);
        _abilityIconParent.Spot(170, 44, Width - 206, 100);
        _specialAbilityParent.Spot(36, 168, Width - 72, RowHeight);
        // Over the numbers, which are over everything else.
        _panel.With(new Canvas { OverridesSorting = true, SortingOrder = Layers.Screen + 2 });
        this.Put(_panel.Put(_faceImage, _abilityIconParent, _specialAbilityParent));
    }

    public SceneObject Panel => _panel;

    public void Initialize(BattlePlayerUnitDTO unit, string faceName)
    {
        _icons.Clear();
        _specialAbilityParent.Object.DestroyChildren();
        _abilityIconParent.Object.DestroyChildren();
        SetImage(_faceImage, faceName).Forget();
        foreach (var ability in unit.ActiveAbilities)
            _abilityIconParent.Put(Icon(ability, 92));
        foreach (var ability in unit.SpecialAbilities)
            _specialAbilityParent.Put(Row(ability));
        _panel.Place.Size = new(Width, 190 + unit.SpecialAbilities.Count * (RowHeight + 10));
    }

    AbilityIconDetailView Icon(BattleActiveAbilityDTO ability, float size)
    {
        var icon = new AbilityIconDetailView(size);
        icon.Initialize(ability);
        _icons.Add(icon);
        return icon;
    }

    Card Row(BattleActiveAbilityDTO ability)
    {
        var icon = Icon(ability, 92);
        var name = Ui.Text(Type.Heading, ability.Name, TextAlign.MiddleLeft);
        var about = Ui.Text(Type.Note with { Wrap = true, LineSpacing = 6 }, ability.Description, TextAlign.MiddleLeft);
        return Ui.Card(icon.Spot(16, 20, 92, 92), name.Spot(126, 8, Width - 220, 42), about.Spot(126, 50, Width - 220, 74))
            .Sized(Width - 72, RowHeight);
    }

    /// <summary>The battle's clock has moved on.</summary>
    public void UpdateAbilityIconInfo()
    {
        foreach (var icon in _icons)
            icon.UpdateAbilityIconInfo();
    }
}
