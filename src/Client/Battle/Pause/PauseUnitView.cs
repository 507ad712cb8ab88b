/*
 * Lays out a unit's card: portrait, health, a short row of buff icons and the buttons, with room
 * for an enemy's name beside it. The constructor places everything at fixed positions, and the
 * presenter then fills it in through the setters. SetUnit fills the plain portrait, SetEnemy
 * builds on SetUnit and widens the view, and CreateFace hides that portrait in favour of a face of
 * its own. Taps leave as observables; the view opens nothing itself.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Container;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class PauseUnitView : BaseView
{
    public const float Width = 360;
    const float Face = 108;
    const float Height = 126;
    const float BuffSize = 32;
    const int DisplayIconNum = 4;

    readonly IconFrame _icon = new(null, Rarity.SR);
    readonly Card _card = new();
    readonly CustomButton _infoButton;
    readonly CustomButton _unitInfoButton = Ui.IconButton(Sign.Unit, Act.Quiet, 44);
    readonly Gauge _hp = new();
    readonly Label _hpText = Ui.Text(Type.Note with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly HorizontalGroup _buffIconParent = new() { Spacing = 4, Align = LayoutAlign.MiddleLeft };
    /// <summary>
    /// Belongs to no parent until CreateBuffIcons finds more buffs than it shows.
    /// </summary>
    readonly Label _more = Ui.Text(Type.Note, "…");
    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Badge _bossTag = Ui.Badge("");

    public PauseUnitView()
    {
        _infoButton = Ui.Touchable(_card);
        _icon.PictureImage.Enabled = true;
        _icon.Place.Pin(0, .5f).At(12, 0).Sized(Face, Face);
        _card.Place.Stretch();
        _hpText.Spot(Face + 26, 12, Width - Face - 40, 30);
        _unitInfoButton.Named("UnitInfo").Spot(Width - 56, 70, 44, 44);
        _hp.Spot(Face + 26, 48, Width - Face - 44, 14);
        // The row is 360 - 108 - 86 = 166 wide, just enough for four icons of 32, the "…" of 22
        // and four gaps of 4. A change to DisplayIconNum or BuffSize needs this width checked.
        _buffIconParent.Spot(Face + 26, 78, Width - Face - 86, BuffSize);
        // Starts to the right of the card, beyond Width; SetEnemy enlarges the view so that the
        // name lies within it.
        _nameText.Spot(Width + 16, 0, 700, Height);
        _bossTag.Place.Pin(0, 1).At(0, 10);
        this.Put(_card, _icon, _hpText, _hp, _buffIconParent, _unitInfoButton, _nameText, _bossTag).Sized(Width, Height);
    }

    public Observable<Unit> OnClick_InfoButton => _infoButton.Clicked;
    public Observable<Unit> OnClick_UnitInfoButton => _unitInfoButton.Clicked;

    /// <summary>For a unit of the player's own: it takes the plain portrait's place.</summary>
    public UnitFaceIconPresenter CreateFace()
    {
        _icon.Object.Active = false;
        var face = ObjectTemplate.Of<UnitFaceIconPresenter>().Copy<UnitFaceIconPresenter>(this);
        face.Place.Pin(0, .5f).At(8, 2);
        return face;
    }

    public void SetUnit(string faceName, UnitEnum.ELEMENT element, bool isAlive)
    {
        SetImage(_icon.PictureImage, faceName).Forget();
        _icon.Element = element.ToArt();
        _icon.GrayOut = isAlive ? GrayOut.Off : GrayOut.On;
    }

    public void SetEnemy(string iconName, UnitEnum.ELEMENT element, bool isAlive, string name, bool isBoss)
    {
        SetUnit(iconName, element, isAlive);
        _unitInfoButton.Object.Active = false;
        Place.Sized(1580, Height);
        _nameText.Text = name;
        _bossTag.Text = isBoss ? "ボス" : "";
    }

    public void SetHP(int hp, int maxHP)
    {
        _hpText.Text = $"{hp:N0} / {maxHP:N0}";
        // The lower bound of 1 avoids a division by zero when the maximum is 0.
        _hp.Value = hp / (float)Math.Max(1, maxHP);
        // The limit itself counts as low: 30 of 100 is coral, 31 of 100 is mint.
        _hp.Hue = _hp.Value <= .3f ? Palette.Coral : Palette.Mint;
    }

    public void CreateBuffIcons(IReadOnlyList<BuffMaster?> buffMasters, IReadOnlyList<BuffInfo> buffInfos)
    {
        // Masters and infos belong together by index, so they are paired before unknown masters
        // are dropped; dropping those first would give icons the stack counts of other buffs.
        var known = buffMasters.Zip(buffInfos).Where(static buff => buff.First is not null).ToList();
        foreach (var (master, info) in known.Take(DisplayIconNum))
            new ObjectTemplate("Buff", static () => new BuffIconView(BuffSize))
                .Copy<BuffIconView>(_buffIconParent)
                .Initialize(new BuffViewData(master!), info.StackCount)
                .Forget();
        // With 6 known buffs there are 4 icons and the "…"; with exactly 4 there is no "…".
        if (known.Count > DisplayIconNum)
            _buffIconParent.Put(_more.Sized(22, BuffSize));
    }
}
