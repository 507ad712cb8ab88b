using Tarvo.Server.Content;

namespace Tarvo.Server.Battle;

/// <summary>A fighter's ability, with its cooldown and its transformation into another.</summary>
sealed class Technique
{
    /// <summary>How many milliseconds before the end of the cooldown clients remove a stance's balloon.</summary>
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

    /// <summary>Milliseconds between announcing the ability and using it.</summary>
    public int StanceLength => 1000 * Row.RecastSec - StanceLead;

    /// <summary>Milliseconds until the ability can be used again.</summary>
    public int Rest { get; private set; }
    public bool IsReady => Rest == 0;

    /// <summary>-1 if it never turns into another.</summary>
    public int UsesUntilTransform => _transform?.CountUntilTransform - _uses ?? -1;

    /// <summary>Also accepts the code from before its transformation, which a disconnected client may have missed.</summary>
    public bool AnswersTo(string code) => code == Code || (code.Length > 0 && code == _formerCode);

    public void Use()
    {
        Rest = 1000 * Row.RecastSec;
        _uses++;
    }

    public void Cool(int milliseconds) => Rest = Math.Max(0, Rest - milliseconds);

    /// <summary>The ability that this one has become, with its cooldown; null if it wasn't used often enough.</summary>
    public Technique? Transformed() =>
        UsesUntilTransform == 0
            ? new(_world, Codes.Step(_transform!.TransformActiveAbilityGroupCode, Row.Level)) { Rest = Rest, _formerCode = Code }
            : null;
}
