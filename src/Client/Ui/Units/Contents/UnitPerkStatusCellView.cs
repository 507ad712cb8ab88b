using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>A perk on the plate of its rarity; a locked one says what it takes instead.</summary>
public sealed class UnitPerkStatusCellView : BaseView
{
    public const float Width = 820;
    public const float Height = 96;

    [Inject]
    readonly PerkGrantShareAssets _perkGrantShareAssets;

    readonly Image _plateImage = new() { TakesHits = false };
    readonly Label _statusText = Ui.Text(Type.Heading with { Wrap = true });
    readonly Label _conditionText = Ui.Text(Type.OnPicture);
    readonly Label _emptyText = Ui.Text(Type.OnPicture, "まだ付与されていません");
    readonly HorizontalGroup _lockObj;

    public UnitPerkStatusCellView()
    {
        _lockObj = Ui.Row(Ui.Glyph(Sign.Lock, 28), _conditionText);
        _plateImage.Place.Stretch();
        _statusText.Place.Stretch(40, 14, 40, 12);
        _lockObj.Place.Stretch();
        this.Put(_plateImage, _statusText, _emptyText.Placed(static p => p.Stretch()), _lockObj).Sized(Width, Height);
    }

    /// <param name="isReleased">The unit's special ability is high enough for this level.</param>
    public void Initialize(int level, string statusDescription, bool isLock, bool isReleased)
    {
        _conditionText.Text = isReleased ? $"レベル{level}で解放" : $"奥義レベル{level}で解放";
        _statusText.Text = statusDescription;
        _lockObj.Object.Active = isLock || !isReleased;
        _emptyText.Object.Active = !_lockObj.Object.ActiveSelf && statusDescription.Length == 0;
        _plateImage.Alpha = _lockObj.Object.ActiveSelf ? .45f : 1;
    }

    /// <param name="rarity">Below 0 for a place without a perk, which has the plainest plate.</param>
    public void UpdateDecoration(int rarity)
    {
        _plateImage.Sprite = _perkGrantShareAssets.GetPerkRarityPlateSprite(Math.Max(0, rarity));
        // Only the plainest plate is dark.
        _statusText.Color = rarity > 0 ? Palette.Plum : Palette.White;
    }
}
