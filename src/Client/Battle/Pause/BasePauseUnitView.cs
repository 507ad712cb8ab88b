using Tarvo.Art;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>A unit's card in the pause dialog, with its HP and its buffs. A click on it explains the buffs.</summary>
public abstract class BasePauseUnitView : BaseView
{
    const float BuffSize = 32;

    static readonly ObjectTemplate _buffIconPrefab = new("Buff", static () => new BuffIconView(BuffSize));

    readonly int _displayIconNum;
    readonly CustomButton _infoButton;
    readonly Gauge _hp = new();
    readonly Label _hpText = Ui.Text(Type.Note with { Color = Palette.Plum }, align: TextAlign.MiddleRight);
    readonly HorizontalGroup _buffIconParent = Ui.Row().Gap(4).Aligned(LayoutAlign.MiddleLeft);
    readonly Label _dottedLineImageRoot = Ui.Text(Type.Note, "…");

    /// <param name="displayIconNum">How many buffs fit on the card.</param>
    protected BasePauseUnitView(int displayIconNum)
    {
        _displayIconNum = displayIconNum;
        _infoButton = Ui.Touchable(Frame);
        var buffs = Ui.Row(_buffIconParent, _dottedLineImageRoot.Hidden()).Gap(4).Aligned(LayoutAlign.MiddleLeft);
        Status = Ui.Column(
                Ui.Row(_hpText.Grow()).Padded(new Padding(70, 0, 0, 0)).High(28).FillAcross(),
                _hp.High(14).FillAcross(),
                buffs.High(BuffSize + 8).FillAcross()
            )
            .Gap(8);
        this.Put(Frame.Placed(static p => p.Stretch()));
    }

    public Card Frame { get; } = new();
    public Observable<Unit> OnClick_InfoButton => _infoButton.Clicked;

    /// <summary>HP and buffs, to be placed on the card.</summary>
    protected VerticalGroup Status { get; }

    public void SetHP(int hp, int maxHP)
    {
        _hpText.Text = $"{hp:N0} / {maxHP:N0}";
        _hp.Value = hp / (float)Math.Max(1, maxHP);
        _hp.Hue = _hp.Value <= .3f ? Palette.Coral : Palette.Mint;
    }

    /// <summary>Leaves out buffs that this client doesn't know.</summary>
    public void CreateBuffIcons(IReadOnlyList<BuffMaster?> buffMasters, IReadOnlyList<BuffInfo> buffInfos)
    {
        var known = buffMasters.Zip(buffInfos).Where(static buff => buff.First is not null).ToList();
        foreach (var (master, info) in known.Take(_displayIconNum))
            _buffIconPrefab.Copy<BuffIconView>(_buffIconParent).Initialize(new BuffViewData(master!), info.StackCount).Forget();
        _dottedLineImageRoot.Object.Active = known.Count > _displayIconNum;
    }
}
