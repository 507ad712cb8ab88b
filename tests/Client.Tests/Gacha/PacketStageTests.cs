/*
 * Checks how a row of ten packets opens, depending on the DecisionsState given to the third pick.
 * Line fills the shared GachaResultSceneModel, puts a copy of the presenter on the canvas and
 * switches the model to AlignDravels. The tests then advance the game to the pause in
 * WaitClickModel, resume or skip, and read the outcome from the model's State, which ends at
 * GetItem.
 */
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;
using static Tarvo.Data.DTO.RewardItemForEffectWrap;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Client.Tests.Gacha;

/// <summary>Ten packets in a row. The third may turn out better than it looks.</summary>
public sealed class PacketStageTests : GameTest
{
    GachaResultSceneModel Model => Game.Stage.Shared.Get<GachaResultSceneModel>();

    WaitClickModel Tap => Game.Stage.Shared.Get<WaitClickModel>();

    GachaResult_02DravelsPresenter Line(DecisionsStateEnum third)
    {
        SceneSkeleton.BuildEmpty(Game.Stage.Scenes.Active);
        Model.SetGachaResult([], [], [.. Enumerable.Range(0, 10).Select(Pick)], []);
        // The picks exist only once SetGachaResult has run. Index 2 is the pick to which Pick
        // gives the Head category, and its object is named Package2.
        Model.GachaResultPicks[2].DecisionsState = third;
        var stage = ObjectTemplate.Of<GachaResult_02DravelsPresenter>().Copy<GachaResult_02DravelsPresenter>(Screen.Object);
        Model.SetState(StateEnum.AlignDravels);
        return stage;
    }

    static RewardItem2DTO Pick(int number) =>
        new(
            new RewardItemPartDTO
            {
                UnitMaster = new UnitMaster { Rarity = 1, Category = number == 2 ? UnitEnum.CATEGORY.Head : default },
            }
        );

    [Fact]
    public void A_hidden_leader_turns_golden_while_the_others_wait()
    {
        var packet = Line(DecisionsStateEnum.PromotionR).Object.FindDeep("Package2")!;
        Game.Until(() => Tap.IsPause, "the pause");
        Assert.True(packet.Find("Rare")!.ActiveSelf);
        Tap.Resume();
        Game.Run(2.5);
        Game.Save("promotion");
        Assert.Equal((false, true), (packet.Find("Rare")!.ActiveSelf, packet.Find("God")!.ActiveSelf));
        Assert.Equal(StateEnum.AlignDravels, Model.State);
        // The promotion keeps the row in AlignDravels for more than 2.5 seconds after the tap;
        // without one, 1.2 seconds are enough to reach GetItem.
        Game.Run(2);
        Assert.Equal(StateEnum.GetItem, Model.State);
    }

    [Fact]
    public void Without_a_hidden_leader_the_row_opens_at_once()
    {
        Line(DecisionsStateEnum.God);
        Game.Until(() => Tap.IsPause, "the pause");
        Tap.Resume();
        Game.Run(1.2);
        Assert.Equal(StateEnum.GetItem, Model.State);
    }

    [Fact]
    public void A_tap_hurries_the_packets_and_skipping_ends_the_stage()
    {
        var stage = Line(DecisionsStateEnum.Promotion);
        Game.Run(.4);
        Model.RunInnerSkip();
        // Just two frames pass, so the inner skip has to bring the pause forward almost at once.
        Game.Step(2);
        Assert.True(Tap.IsPause);
        Model.RunAllSkip();
        Assert.Equal((StateEnum.GetItem, false, false), (Model.State, Tap.IsPause, stage.Object.ActiveSelf));
    }
}
