/*
 * Checks which element the automatic formation recommends. The theory builds three rows of the
 * dialog by hand and gives them made-up advice, while the other test opens a quest in the party
 * editor and taps through to the real dialog. Both read the outcome from SelectElement of
 * AutoFormationDialogModel.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Presenter;
using Element = Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;

namespace Tarvo.Client.Tests.Party;

public sealed class AutoFormationAdviceTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// With 2 and 2 red wins, because its row comes before green's although green is first in the
    /// advice. With 1 and 1 no element is above 1, so All stays selected.
    /// </summary>
    [Theory]
    [InlineData(0, 0, Element.All)]
    [InlineData(1.5f, 2, Element.Green)]
    [InlineData(2, 2, Element.Red)]
    [InlineData(1, 1.5f, Element.Green)]
    [InlineData(1, 1, Element.All)]
    public void The_first_of_the_strongest_elements_is_chosen(float red, float green, Element expected)
    {
        var (model, group) = (new AutoFormationDialogModel(), new ToggleGroup());
        UnitAttributeEffectivenessMaster[] advice =
            red == 0
                ? []
                :
                [
                    new() { OwnAttributeKind = Element.Green, DamageMultiplier = green },
                    new() { OwnAttributeKind = Element.Red, DamageMultiplier = red },
                ];

        var isOpen = true;
        // Each row returns the flag that the next one takes, so the result depends on the order of
        // the rows.
        foreach (
            var row in (Element[][])
                [
                    [Element.All],
                    [Element.Red, Element.Blue],
                    [Element.Green],
                ]
        )
            isOpen = ObjectTemplate
                .Of<AutoFormationSelectItemListPresenter>()
                .Copy<AutoFormationSelectItemListPresenter>(_game.Dialogs.Object)
                .InitializeForElement(model, group, row, advice, isOpen);

        Assert.Equal(expected, model.SelectElement);
    }

    [Fact]
    public void Against_red_enemies_blue_is_recommended_most()
    {
        var enemies = _game.Get<QuestEnemies>();
        // The pattern "is var" matches any set and only gives it a name. Quests with green enemies
        // are left out, so that they can't sway the advice, and First throws if no quest fits.
        var quest = server
            .World.Rows<QuestMaster>()
            .First(quest =>
                quest.RuleCodes.Count == 0
                && enemies.OwnOf(quest).Select(static enemy => enemy.ElementType).ToHashSet() is var elements
                && elements.Contains(Element.Red)
                && !elements.Contains(Element.Green)
            );
        _game.Get<Model.PartyEdit.SceneModel>().SetQuestMaster(quest);
        _game.Go(Mirel.MVRP.SceneCodes.PartyEdit);

        _game.TapThrough("閉じる", "おまかせ");

        _game.Save("party-advice");
        Assert.True(_game.Sees("おすすめ"));
        Assert.Equal(Element.Blue, _game.Get<AutoFormationDialogModel>().SelectElement);
    }
}
