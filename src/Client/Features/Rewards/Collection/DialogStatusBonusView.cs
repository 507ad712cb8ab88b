using Tarvo.Art;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>The percentages by which the album or a quest's buffs make all units stronger. Fills its card or column.</summary>
public sealed class DialogStatusBonusView : BaseView
{
    readonly Label _hp = Value();
    readonly Label _bp = Value();
    readonly Label _offense = Value();
    readonly Label _intellect = Value();
    readonly Label _critical = Value();
    readonly Label _criticalDamage = Value();
    readonly Label _agility = Value();
    readonly HorizontalGroup _bpLine;
    readonly HorizontalGroup _agilityLine;

    /// <param name="isNarrow">Whether all lines are in one narrow column, not in two.</param>
    public DialogStatusBonusView(bool isNarrow = false)
    {
        _bpLine = Ui.Field("BP", _bp).Hidden();
        _agilityLine = Ui.Field("敏捷性", _agility).Hidden();
        SceneObject[] first = [Ui.Field("HP", _hp), Ui.Field("攻撃力", _offense), Ui.Field("回復力", _intellect), _agilityLine];
        SceneObject[] second = [Ui.Field("会心率", _critical), Ui.Field("会心倍率", _criticalDamage), _bpLine];
        this.With(new HorizontalGroup { Spacing = 48 }).FillAcross();
        if (isNarrow)
            this.Put(Half([.. first.Concat(second).Select(static line => line.Get<HorizontalGroup>()!.High(32).Object)]).Gap(0).Grow());
        else
            this.Put(Half(first).Grow(2), Half(second).Grow(3));
    }

    static Label Value() => Ui.Text(Type.Number, "", TextAlign.MiddleRight);

    /// <summary>Highlights only values that aren't 0.</summary>
    static void Write(Label label, int bonus) =>
        (label.Text, label.Color) = (CollectionTexts.Percent(bonus), bonus == 0 ? Palette.Quiet : Palette.CoralDeep);

    static VerticalGroup Half(params ReadOnlySpan<SceneObject> lines) => Ui.Column(lines).Gap(10).Aligned(LayoutAlign.UpperLeft).Wide(0);

    public void Initialize(CollectionBookDTO book) =>
        Show(book.Hp, book.Offense, book.Intellect, book.CriticalRatio, book.CriticalDamageRatio, null);

    /// <summary>Bonuses on agility are rare, so it has a line only if there is one.</summary>
    public void Initialize(QuestRevisedStatusDTO status)
    {
        Show(status.Hp, status.Offense, status.Intellect, status.CriticalRatio, status.CriticalDamageRatio, status.Bp);
        Write(_agility, status.Agility);
        _agilityLine.Object.Active = status.Agility != 0;
    }

    /// <param name="bp">In tenths of a per cent, unlike the others.</param>
    void Show(int hp, int offense, int intellect, int critical, int criticalDamage, int? bp)
    {
        Write(_hp, hp);
        Write(_offense, offense);
        Write(_intellect, intellect);
        Write(_critical, critical);
        Write(_criticalDamage, criticalDamage);
        Write(_bp, (bp ?? 0) * 10);
        _bpLine.Object.Active = bp is not null;
    }
}
