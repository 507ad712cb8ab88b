/*
 * Shows one reward as a unit, seal or item icon with its amount and name. The three icon
 * presenters exist from the start, each in its own holder; UpdateData loads the one that fits the
 * entry and shows only its holder. The amount goes to _view in one of several forms: plain, as a
 * status bonus, or with the limit break of an owned seal. RewardListItemPresenter reuses the cells
 * and calls UpdateAnimationStatus before UpdateData, which ends by showing or hiding the cell.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A reward in a list, with its amount and its name below. A tap shows its details.</summary>
public sealed class RewardListIconPresenter : BasePresenter
{
    public const float IconSize = 136;
    public const float Width = 184;
    public const float Height = 212;

    /// <summary>The number of characters that fit on two lines.</summary>
    const int LongestName = 16;

    [Inject]
    readonly SealModel _sealModel;

    readonly RewardListIconView _view = new();
    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly SceneObject _unit = new("Unit");
    readonly SceneObject _seal = new("Seal");
    readonly SceneObject _item = new("Item");
    readonly Label _nameText = Ui.Text(Type.Note with { Color = Palette.Plum, Wrap = true, LineSpacing = 2 }, "", TextAlign.TopCenter);
    /// <summary>
    /// True while the cell waits to be revealed; UpdateData then leaves it hidden.
    /// </summary>
    bool _animationPlaying;

    public RewardListIconPresenter()
    {
        // The strip for the amount is 32 high and begins 16 above the icon's lower edge, so half
        // of it overlaps the icon.
        _view.Place.Pin(.5f, 1).Sized(160, 32).At(0, 16 - IconSize);
        _nameText.Place.Pin(.5f, 0).Sized(Width, 54);
        foreach (var icon in (SceneObject[])[_unit, _seal, _item])
        {
            icon.Place.Pin(.5f, 1).Sized(IconSize, IconSize);
            icon.Active = false;
        }
        Object.Put(
            _unit.Put(_unitIconPresenter.ShownAt(IconSize)),
            _seal.Put(_sealIconPresenter.Shown(SealIconView.Size, IconSize)),
            _item.Put(_itemIconPresenter.Sized(IconSize, IconSize)),
            _view,
            _nameText
        );
        Place.Sized(Width, Height);
    }

    public void UpdateData(RewardItemPartDTO? entry) => UpdateData(entry, false, default);

    /// <summary>
    /// The colour counts only if overrideNumTextColor is true; otherwise null is passed on and
    /// becomes white. A null entry leaves the old content in place, so the row has to hide the
    /// slot.
    /// </summary>
    public void UpdateData(RewardItemPartDTO? entry, bool overrideNumTextColor, SKColorF numTextColor)
    {
        if (entry is null)
            return;
        // If an entry has several masters, the item goes before the seal and the seal before the
        // unit. The name, the loaded icon and the active holder must keep to the same order, or
        // they would show different things.
        var name = entry.ItemMaster?.Name ?? entry.SealMaster?.Name ?? entry.UnitMaster?.Name ?? "";
        // A name of 16 characters stays whole; one of 20 becomes its first 15 and the ellipsis,
        // again 16 in all.
        _nameText.Text = name.Length > LongestName ? name[..(LongestName - 1)] + "…" : name;
        _nameText.FontSize = SizeOf(name);
        if (entry.ItemMaster is not null)
            SetItem(entry, overrideNumTextColor ? numTextColor : null);
        else if (entry.SealMaster is not null)
            SetSeal(entry, overrideNumTextColor ? numTextColor : null);
        else if (entry.UnitMaster is { } unit)
        {
            _unitIconPresenter.SetIconWithMaster(unit);
            SetNum(entry.Quantity, overrideNumTextColor ? numTextColor : null);
        }
        (_item.Active, _seal.Active, _unit.Active) = (
            entry.ItemMaster is not null,
            entry.ItemMaster is null && entry.SealMaster is not null,
            entry is { ItemMaster: null, SealMaster: null, UnitMaster: not null }
        );
        // A reused cell may still be hidden from an earlier reveal, so it is shown again here
        // unless it is waiting for its turn.
        SetActiveIcon(!_animationPlaying);
    }

    /// <summary>A name that is slightly too long shrinks to fit on one line, so that no single letter is left on the second.</summary>
    static float SizeOf(string name) =>
        name.Length switch
        {
            <= 7 => Type.Note.Size,
            <= 10 => Math.Min(Type.Note.Size, MathF.Floor(Width / name.Length)),
            _ => 20,
        };

    void SetItem(RewardItemPartDTO entry, SKColorF? color)
    {
        var master = entry.ItemMaster!;
        _itemIconPresenter.Initialize(new ItemDTO(master), true);
        // If a master has both flags, the collection bonus wins.
        if (master.IsCollectionStatusUp)
            _view.SetCollectionStatusUpValueText(entry.Quantity);
        else if (master.IsQuestRevisedStatusUp)
            _view.SetQuestRevisedStatusUpValueText(master.Kind, entry.Quantity);
        else
            SetNum(entry.Quantity, color);
    }

    void SetSeal(RewardItemPartDTO entry, SKColorF? color)
    {
        var master = entry.SealMaster!;
        _sealIconPresenter.SetData(master, isUnknown: false);
        _sealIconPresenter.Initialize();
        // A seal that the player doesn't own has no record to take a limit break from, so it gets
        // the plain amount like a unit.
        if (_sealModel.GetSealByCode(master.Code) is not { } owned)
        {
            SetNum(entry.Quantity, color);
            return;
        }
        _view.SetSealLimitBreakText(entry.Quantity, owned);
        // White also replaces a colour that an earlier entry left on this cell.
        _view.SetSealNumTextColor(color ?? SKColors.White);
    }

    /// <summary>Cells are reused, so this sets the default colour too.</summary>
    void SetNum(int quantity, SKColorF? color)
    {
        _view.SetNumText(quantity);
        _view.SetNumTextColor(color ?? SKColors.White);
    }

    /// <summary>
    /// Hides the picture, amount and name together. The slot around the cell isn't touched, so the
    /// neighbours keep their places.
    /// </summary>
    public void SetActiveIcon(bool isActive) => Object.Active = isActive;

    /// <summary>
    /// Only stores the flag; it takes effect in the next UpdateData.
    /// </summary>
    public void UpdateAnimationStatus(bool isPlaying) => _animationPlaying = isPlaying;
}
