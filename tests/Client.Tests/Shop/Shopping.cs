using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Shared;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Shop;

/// <summary>The steps of a player who buys something.</summary>
static class Shopping
{
    public static AmountChip GemChip(this HomeGame game) => game.Find<PlayerInfoView>().Object.GetAllInChildren<AmountChip>()[^1];

    public static void BeOfAge(this HomeGame game) => game.Get<PlayerConfigModel>().SetBirthday(1990, 1);

    public static void OpenGemShop(this HomeGame game)
    {
        game.Tap(game.GemChip().Plus);
        game.UntilSeen("ジェム 100個");
    }

    /// <summary>Goes from the product's card to the store's sheet.</summary>
    public static void Order(this HomeGame game, string product)
    {
        game.TapWhenFree(product);
        game.TapWhenFree("購入する");
    }

    /// <summary>Taps the card of the goods with this name, or the cover over it.</summary>
    public static void TapGoods(this HomeGame game, string name)
    {
        SceneObject? Card() => game.Labels().FirstOrDefault(label => label.Text == name)?.Object.Parent!.Parent;

        // The goods of the day differ between players, so the card may be further down.
        var list = game.Find<View.Shop.GoodsCardView>().Object.GetInParents<ScrollView>()!;
        game.Run(.5);
        for (var tenths = 10; tenths >= 0 && !(Card() is { } card && game.IsFree(card)); tenths--)
        {
            list.NormalizedPosition = new(0, tenths / 10f);
            game.Step(2);
        }
        game.Tap(Card()!);
    }

    /// <summary>Waits for a message, and closes it.</summary>
    public static void Read(this HomeGame game, string message)
    {
        game.UntilSeen(message);
        game.TapWhenFree("OK");
        game.Until(() => !game.Sees(message), $"the end of '{message}'");
        game.Idle();
    }

    public static void Close(this HomeGame game)
    {
        var open = game.Dialogs.GetDisplayDialogCount();
        game.TapWhenFree("閉じる");
        game.Until(() => game.Dialogs.GetDisplayDialogCount() < open, "the dialog's end");
        game.Idle();
    }

    /// <summary>Closes what pops up at home before the dialog with this text.</summary>
    public static void PassGreetingsUntil(this HomeGame game, string text) =>
        game.Until(
            () =>
            {
                game.Run(.5);
                if (!game.Sees(text) && game.Dialogs.IsShowAnyDialog())
                    game.Press(Key.Escape);
                return game.Sees(text);
            },
            text
        );

    /// <summary>Saves a picture once the screen is idle.</summary>
    public static void Look(this HomeGame game, string name)
    {
        game.Idle();
        game.Save(name);
    }

    /// <summary>Follows a link as a banner or a mission does.</summary>
    public static void Follow(this HomeGame game, TransitionEnum.TYPE link, string code)
    {
        var presenter = ObjectTemplate.Of<TransitionPresenter>().Copy<TransitionPresenter>(game.Find<PlayerInfoView>().Object);
        presenter.OnTransition(link, code).Forget();
    }
}
