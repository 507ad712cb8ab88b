using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using SupportBonus = Tarvo.Data.Enum.Scene.SealStatus.SupportBonus;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>The seals that support best, kind by kind, and what the whole album gives.</summary>
public sealed class SupportContentView : BaseView
{
    public const int SealCount = 5;
    const float IconSize = 120;

    static readonly (SupportBonus Kind, string Name)[] _kinds =
    [
        (SupportBonus.Offense, "攻撃"),
        (SupportBonus.Hp, "HP"),
        (SupportBonus.Intellect, "回復"),
        (SupportBonus.SpecialAbilityPoint, "BP"),
    ];

    static readonly ObjectTemplate _sealIcon = ObjectTemplate.Of<SealIconPresenter>();
    readonly VerticalGroup _rows = Ui.Column();

    public SupportContentView()
    {
        Place.Stretch();
        (_rows.Align, _rows.Spacing) = (LayoutAlign.UpperCenter, 12);
        _rows.Place.Stretch();
        this.Put(_rows);
    }

    public void Initialize(Func<SupportBonus, IReadOnlyList<SealDTO>> sealsOf, IReadOnlyList<PassiveStatusDTO> totals)
    {
        _rows.Object.DestroyChildren();
        foreach (var (kind, name) in _kinds)
        {
            var total = totals.FirstOrDefault(status => status.Kind == (int)kind)?.Value ?? 0;
            var row = Ui.Card(
                Ui.Text(Type.Heading, $"{name}サポート", TextAlign.MiddleLeft).Spot(32, 18, 260, 50),
                Ui.Text(
                        Type.Number with
                        {
                            Size = 40,
                            Color = Palette.CoralDeep,
                        },
                        CollectionTexts.Support(kind, total),
                        TextAlign.MiddleLeft
                    )
                    .Spot(32, 74, 260, 60)
            );
            var seals = sealsOf(kind);
            if (seals.Count == 0)
                row.Put(
                    Ui.Text(Type.Note, "シールを 限界突破すると、ここで なかまを ささえます。", TextAlign.MiddleLeft)
                        .Spot(320, 18, 1160, 116)
                );
            foreach (var (place, seal) in seals.Take(SealCount).Index())
                row.Put(MakeSeal(seal, kind).Spot(320 + place * 236, 8, 220, 136));
            _rows.Put(row.Sized(1520, 152));
        }
    }

    Component MakeSeal(SealDTO seal, SupportBonus kind)
    {
        var slot = new LayoutElement();
        var icon = vInstantiate(_sealIcon, slot).Get<SealIconPresenter>()!;
        icon.Shown(SealIconView.Size, IconSize).Place.Pin(0, .5f).At(0, 0);
        icon.Initialize();
        icon.SetData(seal, isDispLimitBreak: true, isDispLevel: false, isUseSelectButton: true);
        slot.Put(Ui.Text(Type.Small, CollectionTexts.Support(kind, seal.SupportOf(kind)), TextAlign.MiddleLeft).Spot(128, 44, 92, 52));
        return slot;
    }
}
