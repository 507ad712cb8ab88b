namespace Tarvo.Model.Battle;

/// <summary>The HP that the screen shows. It changes when a hit or a heal is played, not when the server reports it.</summary>
public abstract partial class BaseUnitModel
{
    readonly ReactiveProperty<int> _displayHP = new(0);

    /// <summary>Abilities whose next change is skipped, since the displayed HP already includes it.</summary>
    readonly List<string> _updateMaxHPAbilityCode = [];
    long _updateMaxHPUnixTime;

    public int DisplayMaxHP { get; private set; }

    public int DisplayHP
    {
        get => _displayHP.Value;
        set => _displayHP.Value = value;
    }
    public Observable<int> OnDisplayHPObservable => _displayHP;

    /// <param name="effectType">One of <see cref="EffectInfoEnum.EFFECT_TYPE"/>.</param>
    /// <param name="unixTime">Serial time of the report with the change.</param>
    public void UpdateDisplayHP(int hpValue, int effectType, long unixTime, string abilityCode = "")
    {
        if (unixTime < _updateMaxHPUnixTime)
            return;
        // A newer report is about another use of the ability, which the displayed HP can't include yet.
        if (_updateMaxHPAbilityCode.Remove(abilityCode) && unixTime == _updateMaxHPUnixTime)
            return;
        var hp = (EffectInfoEnum.EFFECT_TYPE)effectType switch
        {
            EffectInfoEnum.EFFECT_TYPE.None => DisplayHP + hpValue,
            EffectInfoEnum.EFFECT_TYPE.DeathSurvival => RealHP,
            _ => 0,
        };
        DisplayHP = Math.Clamp(hp, 0, Math.Max(DisplayMaxHP, 0));
    }

    /// <summary>Shows the unit's maximum HP after a buff has changed it.</summary>
    public void UpdateDisplayMaxHP(string abilityCode)
    {
        if (DisplayMaxHP == HP)
            return;
        if (abilityCode.Length > 0)
            _updateMaxHPAbilityCode.Add(abilityCode);
        DisplayMaxHP = HP;
        _updateMaxHPUnixTime = ReceivedUnixTime;
        // Notify the gauges even if the HP is the same, since the maximum has changed.
        _displayHP.OnNext(Math.Clamp(RealHP, 0, Math.Max(HP, 0)));
    }

    /// <summary>Shows the HP that the server reported last.</summary>
    public void ForceUpdateDisplayHP()
    {
        (DisplayMaxHP, DisplayHP) = (HP, RealHP);
        // Earlier reports may still be played, but the displayed HP already includes them.
        _updateMaxHPUnixTime = ReceivedUnixTime + 1;
    }

    /// <summary>
    /// Corrects the displayed HP once all reports have been played. Hits and heals aren't played in their original order, so part of one
    /// may have been lost at either end of the gauge.
    /// </summary>
    public void SettleDisplayHP()
    {
        // If the maximum is still to change with its buff, that corrects the HP too.
        if (DisplayMaxHP == HP)
            ForceUpdateDisplayHP();
    }

    public void UpdateHP(int currentHP) => BattleUnitDTO.RealHp = currentHP;
}
