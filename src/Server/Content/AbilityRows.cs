using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>Makes an ability of all its levels: rows that a client shows and a battle reads.</summary>
static class AbilityRows
{
    /// <summary>What an ability does. Power is in per cent of the actor's attack (or healing) at level 1.</summary>
    public sealed record Effect(ActiveAbilityEnum.KIND Kind, Target Target, int Power, string Look);

    public static void Add(
        Tables tables,
        string group,
        string name,
        ActiveAbilityMaster.Kind kind,
        int levels,
        int recastSeconds,
        string icon,
        string cutin,
        string sound,
        string motion,
        string description,
        params Effect[] effects
    )
    {
        for (var level = 1; level <= levels; level++)
        {
            var code = Codes.Step(group, level);
            tables.Add(
                new ActiveAbilityMaster
                {
                    Code = code,
                    Name = name,
                    GroupCode = group,
                    Level = level,
                    RecastSec = recastSeconds,
                    AbilityKind = (int)kind,
                    TargetType = (int)effects[0].Target,
                    ReduceSpecialPoint = kind == ActiveAbilityMaster.Kind.Special ? 1000 : 0,
                    IconName = icon,
                    SpecialCutinName = cutin,
                    SE = sound,
                    MotionName = motion,
                    Description = string.Format(description, effects.Select(effect => (object)At(effect, level)).ToArray()),
                }
            );
            tables.Add(
                effects.Select(
                    (effect, index) =>
                        new ActiveAbilityEffectMaster
                        {
                            Code = $"{code}_e{index + 1}",
                            ActiveAbilityCode = code,
                            Kind = (int)effect.Kind,
                            TargetKind = (int)effect.Target,
                            BuffRatio = At(effect, level),
                            BuffNum = 1,
                            AssetPlayType = 1,
                            EffectName = effect.Look,
                        }
                )
            );
        }
    }

    /// <summary>Each level adds a tenth of the first.</summary>
    static int At(Effect effect, int level) => effect.Power + effect.Power * (level - 1) / 10;
}
