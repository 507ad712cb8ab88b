/*
 * Shows a perk slot in one of three states: closed with its requirement, open but empty, or open
 * with a perk's description. The parts for all states lie on top of each other, and Initialize
 * switches them on and off. UpdateDecoration picks the plate and text colour separately, by
 * rarity. Cells are reused, so both are called for each new row.
 */
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>A perk on a plate of its rarity, or an empty slot. A locked slot shows its requirement.</summary>
public sealed class UnitPerkStatusCellView : BaseView
{
    public const float Width = 820;
    public const float Height = 96;

    [Inject]
    readonly PerkGrantShareAssets _perkGrantShareAssets;

    readonly Image _plateImage = new() { TakesHits = false };
    readonly Sticker _defaultPlateImage = new(
        "perk socket",
        static (c, r) =>
        {
            c.DrawPath(Shape.Round(r, r.Height / 2), Ink.Fill(Palette.Crease));
            c.DrawPath(Shape.Round(r.Grow(-9), r.Height / 2), Ink.Stitch(Palette.Haze, 3));
        },
        0
    );
    readonly Label _levelText = Ui.Text(Type.Tag);
    readonly Label _statusText = Ui.Text(Type.Heading with { Wrap = true });
    readonly Label _conditionText = Ui.Text(Type.Caption);
    readonly HorizontalGroup _emptyObj = Ui.Row(Ui.Glyph(Sign.Bulb, 32, Palette.GoldDeep), Ui.Text(Type.Small, "まだ付与されていません"));
    readonly HorizontalGroup _lockObj;

    public UnitPerkStatusCellView()
    {
        _lockObj = Ui.Row(Ui.Glyph(Sign.Lock, 28, Palette.Quiet), _conditionText);
        foreach (var part in (Component[])[_plateImage, _defaultPlateImage, _emptyObj, _lockObj])
            part.Place.Stretch();
        // The side margins of 120 keep the text clear of the level tag, which starts at 32 and is
        // 76 wide, so it ends at 108.
        _statusText.Place.Stretch(120, 14, 120, 12);
        _levelText.Place.Pin(0, .5f).At(32, 0).Sized(76, 34);
        // The plates go in first, so that the tag and the texts lie over them.
        this.Put(_defaultPlateImage, _plateImage, _levelText, _statusText, _emptyObj, _lockObj).Sized(Width, Height);
    }

    /// <param name="level">Below 1 in a list without levels.</param>
    /// <param name="isReleased">Whether the unit's special ability is high enough for this level.</param>
    public void Initialize(int level, string statusDescription, bool isLock, bool isReleased)
    {
        // Either condition alone closes the slot: a released slot can still be locked, and an
        // unlocked one not yet released.
        var isClosed = isLock || !isReleased;
        (_levelText.Object.Active, _levelText.Text) = (level > 0, $"Lv.{level}");
        // Names the requirement that is still missing, with the special ability's first. Level 3
        // gives 奥義レベル3で解放 while unreleased, and レベル3で解放 once released. The text is set for open
        // slots too, where its row is hidden.
        _conditionText.Text = isReleased ? $"レベル{level}で解放" : $"奥義レベル{level}で解放";
        _statusText.Text = statusDescription;
        (_lockObj.Object.Active, _emptyObj.Object.Active) = (isClosed, !isClosed && statusDescription.Length == 0);
        // Dims the plates and the tag of a closed slot, but not the requirement, which has to stay
        // readable.
        _plateImage.Alpha = _defaultPlateImage.Alpha = _levelText.Alpha = isClosed ? .45f : 1;
    }

    /// <param name="rarity">Below 0 for an empty slot.</param>
    public void UpdateDecoration(int rarity)
    {
        (_plateImage.Object.Active, _defaultPlateImage.Object.Active) = (rarity >= 0, rarity < 0);
        // An empty slot has no plate of its own to look up. The text colour below is asked for in
        // either case, so that method has to accept a rarity below 0.
        if (rarity >= 0)
            _plateImage.Sprite = _perkGrantShareAssets.GetPerkRarityPlateSprite(rarity);
        _statusText.Color = PerkGrantShareAssets.GetPerkRarityTextColor(rarity);
    }
}
