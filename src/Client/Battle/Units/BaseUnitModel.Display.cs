namespace Tarvo.Model.Battle;

/// <summary>The life that the screen shows. It moves when a hit or a heal is played, not when the server reports it.</summary>
public abstract partial class BaseUnitModel
{
    readonly ReactiveProperty<int> _displayHP = new(0);

    /// <summary>Abilities whose next change is left out: the life shown has it already.</summary>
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
        // A newer report is another use of the ability: the life shown can't have that yet.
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

    /// <summary>Shows the most life that the unit can have now, after a buff changed it.</summary>
    public void UpdateDisplayMaxHP(string abilityCode)
    {
        if (DisplayMaxHP == HP)
            return;
        if (abilityCode.Length > 0)
            _updateMaxHPAbilityCode.Add(abilityCode);
        DisplayMaxHP = HP;
        _updateMaxHPUnixTime = ReceivedUnixTime;
        // The bars hear it even when the life is the same: its share of the most has changed.
        _displayHP.OnNext(Math.Clamp(RealHP, 0, Math.Max(HP, 0)));
    }

    /// <summary>Shows what the server says, after everything was asked for anew.</summary>
    public void ForceUpdateDisplayHP()
    {
        (DisplayMaxHP, DisplayHP) = (HP, RealHP);
        // What was reported until now may be played later, but is in the life shown.
        _updateMaxHPUnixTime = ReceivedUnixTime + 1;
    }

    /// <summary>
    /// Everything that the server reported has been played. Hits and heals aren't seen in the order in which they came, so that an end of
    /// the bar may have swallowed a part of one.
    /// </summary>
    public void SettleDisplayHP()
    {
        // A change of the greatest life, which comes with its buff, brings the right life along.
        if (DisplayMaxHP == HP)
            ForceUpdateDisplayHP();
    }

    public void UpdateHP(int currentHP) => BattleUnitDTO.RealHp = currentHP;
}
