using Mirel.MVRP;
using Tarvo.Model.AllOutBattleChallenge;

namespace Tarvo.Shared;

/// <summary>Plays the curtain when the player comes from outside, but not between the battles of a challenge.</summary>
public sealed class PreTransitionAllOutBattleChallengeScene : PreTransitionTemplates
{
    [Inject]
    readonly AllOutSeason _season;

    protected override IEnumerable<string> FindTemplates(SceneCodes prevSceneCode) =>
        prevSceneCode is SceneCodes.PartyEdit or SceneCodes.Battle or SceneCodes.AllOutBattleChallenge or SceneCodes.AllOutBattle
            ? []
            : [_season.CurtainAssetName];
}
