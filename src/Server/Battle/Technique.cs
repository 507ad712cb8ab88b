using Tarvo.Server.Content;

namespace Tarvo.Server.Battle;

/// <summary>An ability in somebody's hands: how long it rests after use, and when it turns into another.</summary>
sealed class Technique
{
    /// <summary>A client takes a stance's balloon away so long before the ability's time of rest is over.</summary>
    const int StanceLead = 2000;

    readonly GameWorld _world;
    readonly AbilityTerms? _terms;
    readonly ActiveAbilityTransformMaster? _transform;
    string _formerCode = "";
    int _uses;

    public Technique(GameWorld world, string code)
    {
        _world = world;
        Row = world.Find<ActiveAbilityMaster>(code) ?? throw new InvalidOperationException($"No ability {code}.");
        Effects = world.Of<ActiveAbilityEffectMaster>(row => row.ActiveAbilityCode, code);
        _terms = world.Find<AbilityTerms>(Row.GroupCode);
        _transform = world.Of<ActiveAbilityTransformMaster>(row => row.ActiveAbilityGroupCode, Row.GroupCode).SingleOrDefault();
    }

    public ActiveAbilityMaster Row { get; }
    public IReadOnlyList<ActiveAbilityEffectMaster> Effects { get; }
    public string Code => Row.Code;

    /// <inheritdoc cref="Skill.LifeCost"/>
    public int LifeCost => _terms?.LifeCost ?? 0;

    /// <inheritdoc cref="Skill.Ward"/>
    public UnitEnum.ELEMENT Ward => _terms?.Ward ?? default;

    public bool HasStance => Row.StanceName.Length > 0;

    /// <summary>Milliseconds between calling it out and doing it.</summary>
    public int StanceLength => 1000 * Row.RecastSec - StanceLead;

    /// <summary>Milliseconds until it can be used again.</summary>
    public int Rest { get; private set; }
    public bool IsReady => Rest == 0;

    /// <summary>-1 if it never turns into another.</summary>
    public int UsesUntilTransform => _transform?.CountUntilTransform - _uses ?? -1;

    /// <summary>A client whose line broke may have missed the change, and still asks for what it was.</summary>
    public bool AnswersTo(string code) => code == Code || (code.Length > 0 && code == _formerCode);

    public void Use()
    {
        Rest = 1000 * Row.RecastSec;
        _uses++;
    }

    public void Cool(int milliseconds) => Rest = Math.Max(0, Rest - milliseconds);

    /// <summary>What it has become, if it was used often enough. That has to rest as long as this one would.</summary>
    public Technique? Transformed() =>
        UsesUntilTransform == 0
            ? new(_world, Codes.Step(_transform!.TransformActiveAbilityGroupCode, Row.Level)) { Rest = Rest, _formerCode = Code }
            : null;
}
