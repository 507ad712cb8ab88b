/*
 * Keeps the player's choices for automatic formation while the dialog changes them one at a time
 * through the setters. Initialize restores the defaults and marks the dialog as incomplete, and
 * SetEndInitialize marks it as complete again. The defaults stand both at the properties and in
 * Initialize, so a change to one must be made in the other.
 */
using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The player's options for forming parties automatically.</summary>
public sealed class AutoFormationDialogModel : DialogModel
{
    /// <summary>The kinds of seals, and all of them together.</summary>
    public enum SELECT_SEAL_KIND
    {
        /// <summary>
        /// AutoDeckSetDialogModel stores these kinds as plain numbers and DeckEditDialogModel
        /// passes them on, so the values matter and not just the names. Balance is the one for all
        /// kinds together.
        /// </summary>
        Balance = -1,
        Offense = 0,
        Defense = 1,
        Intellect = 2,
        Special = 3,
    }

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<AutoFormationDialogPresenter>();

    /// <summary>Whether the dialog is complete, so that the tutorial can point at its buttons.</summary>
    public bool IsEndInitialize { get; private set; }
    public bool IsSpecial { get; private set; }
    public bool IsUnitOrganize { get; private set; } = true;
    public bool IsSealOrganize { get; private set; } = true;
    public bool IsExtraOrganize { get; private set; } = true;
    public UnitEnum.ELEMENT SelectElement { get; private set; } = UnitEnum.ELEMENT.All;
    public SELECT_SEAL_KIND SelectKind { get; private set; } = SELECT_SEAL_KIND.Balance;

    /// <summary>
    /// Discards earlier choices, so call it before applying new ones.
    /// </summary>
    public void Initialize()
    {
        (IsEndInitialize, IsSpecial) = (false, false);
        IsUnitOrganize = IsSealOrganize = IsExtraOrganize = true;
        (SelectElement, SelectKind) = (UnitEnum.ELEMENT.All, SELECT_SEAL_KIND.Balance);
    }

    /// <summary>
    /// Can only set the flag; clearing it is left to Initialize.
    /// </summary>
    public void SetEndInitialize() => IsEndInitialize = true;

    public void SetSelectElement(UnitEnum.ELEMENT element) => SelectElement = element;

    public void SetSelectKind(SELECT_SEAL_KIND kind) => SelectKind = kind;

    public void SetIsSpecial(bool isOn) => IsSpecial = isOn;

    public void SetIsUnitOrganize(bool isOn) => IsUnitOrganize = isOn;

    public void SetIsSealOrganize(bool isOn) => IsSealOrganize = isOn;

    public void SetIsExtraOrganize(bool isOn) => IsExtraOrganize = isOn;
}
