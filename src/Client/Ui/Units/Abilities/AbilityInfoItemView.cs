/*
 * Builds an ability card once in the constructor, then fills it through one of two SetContent
 * overloads, for an active or a passive ability. Both set which parts are visible and go through
 * SetType, SetLock and SetIcon, so a card that showed one kind can be filled with the other. The
 * active overload also stores its master, which OnClickDetail sends when the info button is
 * pressed.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>An active or a passive ability, on a card that is as high as its description.</summary>
public sealed class AbilityInfoItemView : BaseView
{
    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Card _card = Ui.Card();
    readonly Image _iconImage = new() { TakesHits = false };
    readonly Sticker _typePlate = new("", static (_, _) => { }, 0);
    readonly Label _abilityTypeText = Ui.Text(Type.Note with { Color = SKColors.White });
    readonly Label _nameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _levelText = Ui.Text(Type.Small with { Color = Palette.CoralDeep });
    readonly Label _descriptionText = Ui.Text(Type.Note with { Color = Palette.Plum, Wrap = true, Align = TextAlign.TopLeft });
    readonly Label _bpText = Ui.Text(Type.Note with { Color = Palette.Plum });
    readonly Label _ctText = Ui.Text(Type.Note with { Color = Palette.Plum });
    readonly Label _lockedInfoLabel = Ui.Text(Type.Small with { Color = Palette.CoralDeep });
    readonly Stars _starIcon = Ui.Stars(1, 1, 28);
    readonly Image _bondIconImage = new() { TakesHits = false };
    readonly CustomButton _detailButton = Ui.IconButton(Sign.Info, Act.Quiet, 52);
    readonly SceneObject _levelObj,
        _bpGroupObj,
        _abilityInfoObj,
        _lockedObj;
    readonly bool _hasCosts;
    /// <summary>
    /// The last active ability shown, null before the first. The passive overload doesn't reset it,
    /// but hides the button that would send it.
    /// </summary>
    ActiveAbilityMaster? _master;

    /// <param name="hasCosts">Whether to show BP and CT, which a seal's ability doesn't have.</param>
    /// <param name="isCompact">For panels that have little room.</param>
    public AbilityInfoItemView(bool hasCosts = true, bool isCompact = false)
    {
        _hasCosts = hasCosts;
        _abilityTypeText.Place.Stretch(8, 0, 8, 0);
        _levelObj = Ui.Row(Ui.Text(Type.Note, "Lv."), _levelText).Gap(2);
        _bpGroupObj = Ui.Row(Ui.Text(Type.Note, "BP"), _bpText).Gap(8);
        _abilityInfoObj = Ui.Row(_bpGroupObj, Ui.Row(Ui.Text(Type.Note, "CT"), _ctText).Gap(8)).Gap(28);
        // Holds both the star and the bond icon; the passive overload shows one of the two, and
        // SetLock shows or hides the whole row.
        _lockedObj = Ui.Row(Ui.Glyph(Sign.Lock, 24, Palette.Quiet), _starIcon, _bondIconImage.Wide(36).High(36), _lockedInfoLabel).Gap(6);
        var head = Ui.Row(_typePlate.Put(_abilityTypeText).Wide(104).High(32), _nameText.Grow(), _levelObj, _lockedObj).Gap(12).High(36);
        var texts = Ui.Column(head.FillAcross(), _descriptionText.FillAcross(), _abilityInfoObj)
            .Gap(isCompact ? 2 : 6)
            .Aligned(LayoutAlign.MiddleLeft);
        var icon = isCompact ? 52 : 76;
        // The texts start from no width and grow, so they take the room that the icon and the
        // button leave, however long the description is.
        var row = Ui.Row(_iconImage.Wide(icon).High(icon), texts.Wide(0).Grow(), _detailButton.Named("Detail")).Gap(isCompact ? 10 : 16);
        _card.Holding(row, isCompact ? new Padding(12, 14, 8, 8) : new Padding(20, 20, 16, 16)).With(this);
    }

    /// <summary>
    /// Clicks before the first active ability are dropped here, which is what makes the
    /// null-forgiving Select after it hold.
    /// </summary>
    public Observable<ActiveAbilityMaster> OnClickDetail => _detailButton.Clicked.Where(_ => _master is not null).Select(_ => _master!);

    /// <summary>
    /// BP sits inside the row of costs: a special ability shows CT alone, a normal one BP and CT,
    /// and neither appears if the card was made without costs.
    /// </summary>
    public void SetContent(ActiveAbilityMaster master, bool isDetail)
    {
        _master = master;
        (_nameText.Text, _descriptionText.Text) = (master.Name, master.Description);
        (_levelText.Text, _ctText.Text, _bpText.Text) = ($"{master.Level}", $"{master.RecastSec}", $"{master.SpecialPoint}");
        (_levelObj.Active, _abilityInfoObj.Active, _bpGroupObj.Active) = (true, _hasCosts, !master.Special);
        _detailButton.Object.Active = isDetail;
        SetType(master.Special ? "特殊" : "通常", master.Special ? Palette.GoldDeep : Palette.Dusk);
        // Takes back the gray look that a locked passive ability may have left on this card.
        SetLock(false);
        SetIcon(master.IconName);
    }

    /// <param name="index">The ability's index among its kind, from 0.</param>
    /// <param name="unlockRank">The number of stars, or the bond level, that unlocks it.</param>
    /// <param name="label">Another name for its kind; empty for the usual one.</param>
    public void SetContent(
        PassiveAbilityMaster master,
        bool isLeader,
        int index,
        bool isReleased,
        int unlockRank,
        bool isBond,
        string label
    )
    {
        _levelObj.Active = _abilityInfoObj.Active = _detailButton.Object.Active = false;
        _descriptionText.Text = master.Description;
        SetType(isLeader ? "リーダー" : "パッシブ", isLeader ? Palette.CoralDeep : Palette.MintDeep);
        // A leader ability isn't shown as locked, even if isReleased is false.
        SetLock(!isLeader && !isReleased);
        // Only a leader ability has an icon here; the empty name hides the image.
        SetIcon(isLeader ? master.IconName : "");
        if (isLeader)
        {
            _nameText.Text = master.Name;
            return;
        }
        // A label given by the caller wins over the bond name. The number counts from 1, so index
        // 2 without a label gives "パッシブスキル3".
        var kind =
            label.Length > 0 ? label
            : isBond ? "絆パッシブスキル"
            : "パッシブスキル";
        _nameText.Text = $"{kind}{index + 1}";
        (_starIcon.Object.Active, _bondIconImage.Object.Active) = (!isBond, isBond);
        // Uses the same number as the name, so index 0 takes the icon for 1.
        if (isBond)
            _bondIconImage.Sprite = _unitShareAssets.GetBondIconImage(index + 1);
        // Rank 3 reads "3で解放" after the star, or "Lv3で解放" after the bond icon. It is written for
        // released abilities too, whose row SetLock has hidden.
        _lockedInfoLabel.Text = $"{(isBond ? "Lv" : "")}{unlockRank}で解放";
    }

    /// <summary>
    /// Half the height as the corner radius gives the plate round ends. The hue is also in the
    /// first argument, so that plates of different hues differ there too.
    /// </summary>
    void SetType(string name, SKColor hue)
    {
        _abilityTypeText.Text = name;
        _typePlate.Show((hue, "ability-type"), (c, r) => c.DrawPath(Shape.Round(r, r.Height / 2), Ink.Fill(hue)));
    }

    /// <summary>
    /// Sets every affected property for both states, so calling it with false fully restores the
    /// normal look.
    /// </summary>
    void SetLock(bool isLock)
    {
        _lockedObj.Active = isLock;
        _card.Tint = isLock ? Palette.Haze.Light(.55f) : null;
        _descriptionText.Color = _nameText.Color = isLock ? Palette.Quiet : Palette.Plum;
        _typePlate.GrayOut = isLock ? GrayOut.On : GrayOut.Off;
    }

    /// <summary>
    /// An empty name only hides the image. Otherwise loading is started but not awaited, so the
    /// texts don't wait for the picture.
    /// </summary>
    void SetIcon(string name)
    {
        _iconImage.Object.Active = name.Length > 0;
        if (name.Length > 0)
            SetImage(_iconImage, name).Forget();
    }
}
