/*
 * Lays out the face, two strips of icons and a column of rows, and fills them from a unit's data.
 * Initialize creates the content, UpdateAbilities rebinds single icons and rows in place when an
 * ability transforms, and DestroyAllAbility empties the three containers. Icons and rows are found
 * again by the group code of the ability they currently show, so no separate list of them is kept.
 */
using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

/// <summary>A unit's face, the icons of all its abilities, and a row for each special one. It is as high as its content.</summary>
public sealed class AbilityDetailView : BaseView
{
    const float Width = 780;

    static readonly ObjectTemplate _specialAbilityPrefab = ObjectTemplate.Of<SpecialAbilityDetailView>();
    static readonly ObjectTemplate _abilityIconPrefab = ObjectTemplate.Of<AbilityIconDetailPresenter>();

    readonly Panel _panel = Ui.Panel("");
    readonly Image _faceImage = new Image { TakesHits = false }.Sized(110, 110);
    readonly VerticalGroup _specialAbilityParent = Ui.Column().Gap(24);
    readonly HorizontalGroup _specialAbilityIconParent = Strip();
    readonly HorizontalGroup _abilityIconParent = Strip();

    public AbilityDetailView()
    {
        var head = Ui.Row(_faceImage, Titled("奥義", _specialAbilityIconParent), Titled("スキル", _abilityIconParent))
            .Gap(28)
            .Aligned(LayoutAlign.MiddleLeft);
        // Only the width is fixed. The height of 0 is replaced by FitToContent, which leaves the
        // width alone.
        _panel.Place.Pin(.5f, 1).Sized(Width, 0);
        _panel
            .Holding(Ui.Column(head.FillAcross(), _specialAbilityParent.FillAcross()).Gap(28), new Padding(36, 36, 32, 36))
            .With(new FitToContent { Width = false });
        // Over the numbers, which are over everything else.
        _panel.With(BattleLayers.Of(BattleLayers.Details));
        this.Put(_panel);
    }

    static HorizontalGroup Strip() => Ui.Row().Gap(12).High(AbilityIconDetailView.Size);

    static VerticalGroup Titled(string title, HorizontalGroup strip) =>
        Ui.Column(Ui.Text(Type.Note, title), strip).Gap(4).Aligned(LayoutAlign.UpperLeft);

    public SceneObject Panel => _panel;

    /// <summary>
    /// Adds to what is already there, so DestroyAllAbility has to be called before the next unit is
    /// shown, or both units' abilities would appear. Special abilities get a row and an icon,
    /// active ones only an icon.
    /// </summary>
    public void Initialize(BattlePlayerUnitDTO playerUnitDTO, string assetPath)
    {
        SetImage(_faceImage, assetPath).Forget();
        foreach (var ability in playerUnitDTO.SpecialAbilities)
        {
            _specialAbilityPrefab.Copy<SpecialAbilityDetailView>(_specialAbilityParent).Initialize(ability);
            CreateAbility(ability, _specialAbilityIconParent);
        }
        foreach (var ability in playerUnitDTO.ActiveAbilities)
            CreateAbility(ability, _abilityIconParent);
    }

    /// <summary>
    /// The template is made from the presenter, which puts itself on its view's object. The copy
    /// therefore has both: the view, which is returned and initialized here, and the presenter,
    /// which keeps it up to date.
    /// </summary>
    static void CreateAbility(BattleActiveAbilityDTO ability, SceneObject strip) =>
        _abilityIconPrefab.Copy<AbilityIconDetailView>(strip).Initialize(ability, isShowContText: true);

    /// <summary>Replaces an ability that has become another one, and leaves the rest as it is.</summary>
    public void UpdateAbilities(BattlePlayerUnitDTO playerUnitDTO, string beforeCode, string afterCode)
    {
        // The lists already hold the new ability, so it is looked up by its new code, while the
        // icons and rows still carry the old one. A code found in neither list changes nothing.
        if (playerUnitDTO.SpecialAbilities.FirstOrDefault(ability => ability.GroupCode == afterCode) is { } special)
        {
            UpdateIcons(_specialAbilityIconParent, beforeCode, special);
            UpdateSpecialAbilityDetails(beforeCode, special);
        }
        if (playerUnitDTO.ActiveAbilities.FirstOrDefault(ability => ability.GroupCode == afterCode) is { } active)
            UpdateIcons(_abilityIconParent, beforeCode, active);
    }

    static void UpdateIcons(SceneObject strip, string beforeCode, BattleActiveAbilityDTO after)
    {
        // Every icon with the old code is rebound. Initialize also stores the new ability, so the
        // icon answers to the new code when the next change comes.
        foreach (var icon in strip.GetAllInChildren<AbilityIconDetailView>(inactive: true))
            if (icon.GetAbilityGroupCode() == beforeCode)
                icon.Initialize(after, isShowContText: true);
    }

    void UpdateSpecialAbilityDetails(string beforeCode, BattleActiveAbilityDTO after)
    {
        foreach (var row in _specialAbilityParent.Object.GetAllInChildren<SpecialAbilityDetailView>(inactive: true))
            if (row.GetAbilityGroupCode() == beforeCode)
                row.Initialize(after);
    }

    /// <summary>
    /// The containers themselves stay, ready for the next Initialize.
    /// </summary>
    public void DestroyAllAbility()
    {
        _specialAbilityParent.Object.DestroyAllChildren();
        _specialAbilityIconParent.Object.DestroyAllChildren();
        _abilityIconParent.Object.DestroyAllChildren();
    }
}
