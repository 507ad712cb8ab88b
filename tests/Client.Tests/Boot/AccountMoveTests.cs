/*
 * Moves an account between two games that share only a server. The first game reaches home, opens
 * the transfer dialog and reads the code from the screen. The second game, started after the first
 * is disposed, types that code as a poor copy would have it, first with nothing entered, then with
 * the last character left out. It ends with a check that both games have the same player ID.
 */
using System.Text.RegularExpressions;
using Mirel.Engine;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Boot;

/// <summary>A player moves to another device with nothing but a code on paper.</summary>
public sealed partial class AccountMoveTests(ServerFixture server)
{
    [GeneratedRegex(@"^\d{6}-\w{4}-\w{4}-\w{4}$")]
    private static partial Regex Words();

    [Fact]
    public void A_code_on_paper_brings_the_account_to_a_new_device()
    {
        string words;
        long player;
        using (var old = new BootGame(server.Address))
        {
            old.ToHome();
            player = old.Get<PlayerDataModel>().Player.ID;
            old.Run(1);
            var dialogs = old.Stage.Scenes.Active.FindAny<Tarvo.Shared.DialogManager>()!;
            // Closes the dialogs that greet the player at home. Without any, two checks a second
            // apart end the loop; after each closed dialog one more quiet check is enough, as
            // quiet goes from 0 to 1 before the next turn.
            for (var quiet = 0; quiet < 2; quiet++, old.Run(1))
                if (dialogs.IsShowAnyDialog())
                {
                    quiet = 0;
                    old.Press(Key.Escape);
                }
            var menu = old.Stage.Scenes.Active.FindAny<HeaderMenuView>()!.Object.FindDeep("Menu")!;
            old.Tap(menu);
            old.Press("データ連携");
            old.Press("開く");
            old.UntilSeen("書きとめました");
            words = old.Texts().First(text => Words().IsMatch(text));
            old.Press("書きとめました");
            old.UntilSeen("データ連携に成功しました。");
        }

        // As text recognition reads them from a photo.
        words = words.Replace('0', 'O').Replace('1', 'l');
        using var next = new BootGame(server.Address);
        next.ToTitle();
        next.Tap("データ連携");
        next.Press("開く");
        next.UntilSeen("データを探す");
        next.Press("データを探す");
        // Nothing has been typed yet, so this is the answer to an empty code.
        next.UntilSeen("合言葉がちがうようです");
        Fill(words[..^1]);
        var asked = Field();
        next.Press("データを探す");
        // A refused code opens a new dialog with a new field. Waiting for another object keeps the
        // next steps from using the old field.
        next.Until(() => Field() is { } again && again != asked);
        next.Save("transfer-mistyped");
        Assert.Equal(words[..^1], Field()!.Text);
        // The field kept what was typed, so only the last character is added, at the end.
        Fill(words[^1..]);
        next.Press("データを探す");
        next.Press("このデータで遊ぶ");
        next.UntilSeen("データ引継ぎに成功しました。");
        next.Press("OK");
        next.Run(.5);
        next.ToHome();
        Assert.Equal(player, next.Get<PlayerDataModel>().Player.ID);

        TextField? Field() => next.Stage.Scenes.Active.FindAny<TextField>();

        void Fill(string more)
        {
            next.Run(.5);
            next.Tap(Field()!.Object);
            next.Press(Key.End);
            next.Type(more);
        }
    }
}
