/*
 * Binds a unit's abilities to the icons in the row and turns pointer positions into choices. The
 * view maps a position to an area number, and the icon with the same number is highlighted or
 * used. Initialize can be called again when the unit changes.
 */
using System.Numerics;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The row of a face's special abilities; the pointer chooses among them.</summary>
public sealed class SpecialAbilityInfosPresenter : BasePresenter
{
    readonly SpecialAbilityIconPresenter[] _specialAbilityIconPresenters;
    readonly SpecialAbilityInfosView _specialAbilityInfosView;

    public SpecialAbilityInfosPresenter(SpecialAbilityInfosView view)
    {
        _specialAbilityInfosView = view;
        view.Object.Add(this);
        // Numbers the icons 1 to 3 from the left, as the view's SelectSpecialAbility does.
        _specialAbilityIconPresenters = [.. view.Icons.Select(static (icon, index) => new SpecialAbilityIconPresenter(icon, index + 1))];
    }

    public void Initialize(PlayerUnitModel playerUnitModel)
    {
        var abilities = playerUnitModel.BattlePlayerUnitDTO.SpecialAbilities;
        // Releases all icons, not just those about to be bound: with fewer abilities than before,
        // an unused icon would keep its old subscriptions.
        Release();
        _specialAbilityInfosView.Initialize(abilities.Count);
        // Pairs places with abilities in order, so two abilities go to the icons 1 and 3.
        foreach (var (icon, ability) in SpecialAbilityPlaces.Taken(_specialAbilityIconPresenters, abilities.Count).Zip(abilities))
            icon.Initialize(playerUnitModel, ability);
    }

    /// <summary>Called by the face, since a row that was never shown gets no OnDestroyed.</summary>
    public void Release()
    {
        foreach (var icon in _specialAbilityIconPresenters)
            icon.Release();
    }

    public void SelectSpecialAbility(Vector2 selectPos)
    {
        var area = _specialAbilityInfosView.SelectSpecialAbility(selectPos);
        // Visits every icon, so that the one left by the pointer loses its glow.
        foreach (var icon in _specialAbilityIconPresenters)
            icon.AreaSelect(icon.SpecialAbilityArea == area);
    }

    public void SelectNothing()
    {
        foreach (var icon in _specialAbilityIconPresenters)
            icon.AreaSelect(false);
    }

    public void UseSpecialAbility(Vector2 selectPos)
    {
        // Works out the area afresh, independent of what was highlighted. An area of 0 finds no
        // icon, and nothing is used.
        var area = _specialAbilityInfosView.SelectSpecialAbility(selectPos);
        Array.Find(_specialAbilityIconPresenters, icon => icon.SpecialAbilityArea == area)?.UseSpecialAbility().Forget();
    }
}
