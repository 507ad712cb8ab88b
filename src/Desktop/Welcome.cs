/*
 * Builds a fixed picture in the constructor, then lets the label at the bottom follow the server
 * task once the component is created.
 */
using Mirel.Engine;
using Tarvo.Art;
using Type = Tarvo.Kit.Type;

namespace Tarvo.Desktop;

/// <summary>A landscape, its people, and whether the server answers.</summary>
sealed class Welcome : Component
{
    readonly Label _serverLabel = Ui.Text(Type.OnPicture, "サーバーを準備しています…");
    readonly Task<Uri> _server;

    public Welcome(Task<Uri> server)
    {
        _server = server;
        Place.Stretch();
        this.Put(Ui.Backdrop(Land.Meadow), Ui.Letters("TARVO", 210).OnScreen(360, 160, 1200, 280, LayoutAlign.UpperCenter));
        Element[] elements = [Element.Red, Element.Blue, Element.Green, Element.Yellow, Element.Purple];
        // Centres the five figures: i - 2 runs from -2 to 2, which gives offsets of -660, -330, 0,
        // 330 and 660.
        for (var i = 0; i < elements.Length; i++)
            this.Put(Ui.Figure(new Figure(i * 7 + 3, elements[i]), 400).Placed(p => p.Pin(.5f, 0).At((i - 2) * 330, 240)));
        this.Put(_serverLabel.OnScreen(360, 970, 1200, 60, LayoutAlign.LowerCenter));
    }

    /// <summary>
    /// Nothing awaits this, so ShowServer handles a failed start itself.
    /// </summary>
    protected override void OnCreated() => ShowServer().Forget();

    async Task ShowServer()
    {
        try
        {
            // The label keeps its waiting text until the task ends.
            _serverLabel.Text = $"ゲームサーバー：{await _server}";
        }
        catch (Exception error)
        {
            Log.Exception(error);
            _serverLabel.Text = "ゲームサーバーを起動できませんでした";
        }
    }
}
