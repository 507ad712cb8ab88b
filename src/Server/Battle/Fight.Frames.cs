/*
 * Turns the fight's state into the records that a client reads, and collects them until a frame is
 * taken. Methods that change the fight pass an event to Tell, which queues it; TakeFrame then
 * writes the queue and the player's current values as one message and empties the queue. Ping and
 * Synchronize go through the same queue, while Opening returns its answer directly and leaves the
 * queue alone. Nothing here locks: BattleRoom holds its lock around the calls that fill and take
 * frames.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Server.Content;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Battle;

/// <summary>The messages to the client, in the records that it reads.</summary>
partial class Fight
{
    /// <summary>
    /// Events in the order in which they were told. Each record holds the values from that moment,
    /// even if the fighter changes again before the frame is taken.
    /// </summary>
    readonly List<object> _actions = [];
    /// <summary>
    /// Number of the last unit snapshot. It rises before use, so the first snapshot has 1, and two
    /// taken at the same Time can still be put in order.
    /// </summary>
    long _serial;

    /// <summary>Returns what has happened since the last frame; null if nothing has.</summary>
    /// <param name="delay">Milliseconds to add to its time.</param>
    public byte[]? TakeFrame(int delay = 0)
    {
        // A change of points alone sends nothing; it goes out with the next event. BattleRoom also
        // relies on the null: without a frame its measure of silence runs on, until it calls for a
        // ping.
        if (_actions.Count == 0)
            return null;
        // The outer time is in milliseconds and includes the delay, while the player's time is in
        // seconds without it. With Time 12500 and a delay of 200, they are 12700 and 12.5.
        var frame = ServerJson.Write(
            new
            {
                data = new
                {
                    player_infos = new[]
                    {
                        new PlayerInfo
                        {
                            // Read when the frame is taken, so it may already be newer than the
                            // actions in the same frame.
                            SpecialPoint = (float)_points,
                            InfoUnixTime = Time / 1000.0,
                            SpecialActiveAbilityUnitIndexes = [.. _faces],
                            SpecialActiveAbilityWaitUnitIndexes = [.. _queue],
                            SpecialRepickCount = _repicks,
                        },
                    },
                    actions = _actions,
                },
                time = Time + delay,
            }
        );
        // Must follow the writing, because the message refers to this very list and would
        // otherwise go out empty. From here on the returned bytes are the only copy of these
        // events, so a caller that drops them loses them.
        _actions.Clear();
        return frame;
    }

    /// <summary>Sends a keep-alive.</summary>
    public void Ping() => Tell("ping", new { });

    /// <summary>Sends the whole state.</summary>
    public void Synchronize() =>
        Tell(
            "sync_all",
            new SyncAllInfo
            {
                Units = [.. _plan.Heroes.Concat(Monsters).Select(fighter => InfoOf(fighter))],
                LinkPassiveAbilities = _plan.Links,
                Wave = Wave,
                IsPaused = _isPaused || _hold != Hold.None,
                BattlePauseType = (int)(
                    _hold != Hold.None ? _hold
                    : _isPaused ? Hold.Player
                    : Hold.None
                ),
                BattleState = IsOver ? 10 : (int)Mode,
                TotalDamage = (int)Math.Min(int.MaxValue, Outcome.Damage),
                IsUseQuestBuff = _plan.IsBuffed,
                IsInStance = Monsters.Any(monster => monster.Announced != null),
            }
        );

    /// <summary>The answer to the call that begins the battle.</summary>
    public BattleStartDTO Opening(BattleDTO battle) =>
        new()
        {
            Battle = battle,
            BattleParty = new()
            {
                BattleUnits = [.. _plan.Heroes.Select(OpeningOf)],
                BattleSeals =
                [
                    .. _plan.Seals.Select(seal => new BattleSealDTO
                    {
                        Id = seal.ID,
                        HandIndex = seal.Hand,
                        SealCode = seal.SealCode,
                        Level = seal.Level,
                    }),
                ],
                SpecialActiveAbilityUnitIndexes = [.. _faces],
                SpecialActiveAbilityWaitUnitIndexes = [.. _queue],
            },
            Enemies =
            [
                .. _plan.Monsters.Select(monster => new BattleEnemyUnitDTO
                {
                    BattleIndex = monster.Index,
                    PositionIndex = monster.Place,
                    MaxHp = monster.MaxHp,
                    RealHp = monster.Hp,
                    EnemyUnitCode = monster.Code,
                    Name = monster.Name,
                    Wave = monster.Wave,
                }),
            ],
        };

    /// <summary>
    /// Magic points start full, as both values come from the same number. Abilities go out as bare
    /// codes; their remaining waits come with InfoOf.
    /// </summary>
    static BattlePlayerUnitDTO OpeningOf(Fighter hero) =>
        new()
        {
            BattleIndex = hero.Index,
            PositionIndex = hero.Place,
            MaxHp = hero.MaxHp,
            RealHp = hero.Hp,
            UnitCode = hero.Code,
            PartyIndex = hero.Squad,
            MaxMp = hero.Mp,
            RealMp = hero.Mp,
            ActiveAbilityCodes = [.. hero.Techniques.Select(technique => technique.Code)],
            SpecialAbilityCodes = [.. hero.Finales.Select(technique => technique.Code)],
            PassiveAbilityCode = hero.LeaderAbility,
            PassiveAbilityCodes = hero.Passives,
            LeaderFlag = hero.IsLeader,
            IsTargetLeaderSkill = hero.IsLed,
            LinkPassiveAbilityCodes = hero.Links,
        };

    /// <summary>
    /// Only queues. Clients get events in the order of the calls, so tell a cause before its
    /// consequences, as ThrowBack does with the reflection and the spells that it ended.
    /// </summary>
    void Tell(string type, object info) => _actions.Add(new { info_type = type, info });

    /// <summary>
    /// Call it after the fighter has changed, since it copies the values of this moment, and each
    /// call uses up a serial number. A wait below zero goes out as 0. The damage taken can exceed
    /// the life lost: a blow of 250 against 100 HP counts 250. The spells are listed without their
    /// bearer; with it, this method and the one for spells would call each other without end.
    /// </summary>
    UnitInfo InfoOf(Fighter fighter, IReadOnlyList<EffectInfo>? effects = null) =>
        new()
        {
            UnitType = (int)(fighter.IsHero ? UnitEnum.UNIT_TYPE.PLAYER : UnitEnum.UNIT_TYPE.ENEMY),
            BattleIndex = fighter.Index,
            PartyIndex = fighter.Squad,
            Pos = fighter.Place,
            UntilNextTurn = Math.Max(0, fighter.Wait),
            AtbTotalMsec = fighter.TurnLength,
            RealHp = fighter.Hp,
            MaxHp = fighter.MaxHp,
            RealMp = fighter.Mp,
            MaxMp = fighter.Mp,
            TotalBeDamage = fighter.DamageTaken.ToString(System.Globalization.CultureInfo.InvariantCulture),
            AccumulationDamage = fighter.DamageTaken,
            ReduceSpecialPointRatio = fighter.CostRatio,
            Buffs = [.. fighter.Spells.Select(spell => InfoOf(spell, starts: true))],
            AbilityInfo = [.. fighter.Techniques.Select(InfoOf)],
            SpecialAbilityInfo = [.. fighter.Finales.Select(InfoOf)],
            EffectInfos = effects ?? [],
            InfoUnixTimeSerial = ++_serial,
            InfoUnixTime = Time / 1000.0,
            LeaderFlag = fighter.IsLeader,
            PassiveAbilityCode = fighter.LeaderAbility,
            IsTargetLeaderSkill = fighter.IsLed,
            LinkPassiveAbilityCodes = fighter.Links,
        };

    /// <summary>
    /// InfoOf for fighters hands this method to Select by name, so even an optional parameter would
    /// change or break that binding.
    /// </summary>
    static AbilityInfo InfoOf(Technique technique) =>
        new()
        {
            Code = technique.Code,
            LeftMsec = technique.Rest,
            CountUntilTransform = technique.UsesUntilTransform,
        };

    /// <param name="carrier">The spell's bearer. Only messages about the spell itself contain it.</param>
    /// <param name="isNamed">Whether clients write the spell's name under its bearer.</param>
    BuffInfo InfoOf(Spell spell, bool starts, Fighter? carrier = null, BuffInfo.EFFECT_STATUS status = default, bool isNamed = false) =>
        new()
        {
            Kind = (int)spell.Does,
            Start = starts,
            Buff = spell.IsGood,
            Level = spell.Source.Row.Level,
            StackCount = spell.Stacks,
            Attr = spell.Does == Does.Resist ? (int)spell.Source.Ward : 0,
            TargetStatusType = spell.Does == BuffContent.Antidote ? (int)Does.Poison : 0,
            CancelConditionKind = spell.Effect.CancelConditionKind,
            CancelRemainingValue = spell.Holds,
            EffectStatus = status,
            CasterAbilityCode = spell.Source.Code,
            AbilityCode = spell.Source.Code,
            BuffCode = Codes.Buff(spell.Does, spell.IsGood),
            IsShowPopup = isNamed,
            Target = carrier == null ? null : InfoOf(carrier),
        };

    /// <summary>
    /// Only identifies the seal; its code and level are in Opening.
    /// </summary>
    static SealInfo InfoOf(BattlePlan.Charm seal) => new() { Id = seal.ID, HandIndex = seal.Hand };

    /// <summary>
    /// Shared by blows and poison, so that clients show in the same way that a fighter endured,
    /// which leaves it 1 HP.
    /// </summary>
    static int TypeOf(bool isEndured) => (int)(isEndured ? EffectInfoEnum.EFFECT_TYPE.DeathSurvival : EffectInfoEnum.EFFECT_TYPE.None);

    /// <summary>
    /// Damage comes in as negative numbers, one per hit, and healing as positive ones; an empty
    /// list shows no number. Without an actor, as for a seal or reflected damage, the element is
    /// None. The shield is the fraction held back, sent as a whole percentage: a resistance of 0.2
    /// and a guard of 0.5 make 1 - 0.8 * 0.5 = 0.6, so 60. A negative one, where the target takes
    /// more than usual, becomes 0.
    /// </summary>
    static EffectInfo Info(
        ActiveAbilityEffectMaster effect,
        Fighter? actor,
        IReadOnlyList<int>? hp = null,
        IReadOnlyList<int>? points = null,
        bool isHeal = false,
        float element = 1,
        int weakness = 0,
        bool isCritical = false,
        double shield = 0,
        bool isEndured = false
    ) =>
        new()
        {
            EffectCode = effect.Code,
            HpValue = hp ?? [],
            MpValue = points ?? [],
            EffectType = TypeOf(isEndured),
            HpType = isHeal ? 1 : 0,
            MpType = points?.Count > 0 ? 1 : 0,
            AbilityKind = effect.Kind,
            Attr = (int)(actor?.Element ?? UnitEnum.ELEMENT.None),
            Critical = isCritical,
            SpecialAttackRatio = 1,
            WeaponAttr = weakness,
            AttrRatio = element,
            MitigationRatio = (int)Math.Round(100 * Math.Max(0, shield)),
        };
}
