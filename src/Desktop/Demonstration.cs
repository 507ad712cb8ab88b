/*
 * Shows one page at a time below a bar with two arrows and the page's name. Both arrows and the
 * constructor go through Turn, which empties the page layer and fills it again for the new number.
 * The server task is only handed on to each new Welcome.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Kit;
using Type = Tarvo.Kit.Type;

namespace Tarvo.Desktop;

/// <summary>What the window shows until the game has its title: a welcome, and every widget to be tried out, page by page.</summary>
sealed class Demonstration : Component
{
    readonly SceneObject _page = Ui.Layer("Page");
    readonly Label _nameLabel = Ui.Text(Type.OnPicture);
    readonly Task<Uri> _server;
    int _number;

    public Demonstration(Task<Uri> server)
    {
        _server = server;
        var back = Ui.IconButton(Sign.Back, Act.Quiet);
        var next = Ui.IconButton(Sign.Next, Act.Quiet);
        back.Clicked.Subscribe(_ => Turn(-1));
        next.Clicked.Subscribe(_ => Turn(1));
        this.With(new Canvas())
            .With(new AudioSource())
            .Put(
                _page,
                back.OnScreen(676, 24, 56, 56, LayoutAlign.UpperCenter),
                _nameLabel.OnScreen(736, 24, 196, 56, LayoutAlign.UpperCenter),
                next.OnScreen(936, 24, 56, 56, LayoutAlign.UpperCenter)
            );
        Turn(0);
    }

    /// <summary>
    /// Wraps around at both ends: adding the length keeps the remainder from being negative. With 5
    /// names, going back from 0 gives (0 - 1 + 5) % 5 = 4.
    /// </summary>
    void Turn(int by)
    {
        Samples.Gather();
        // Puts the welcome at index 0, which has no sample to look up.
        var names = Samples.Names.Prepend("welcome").ToArray();
        _number = (_number + by + names.Length) % names.Length;
        foreach (var old in _page.Children)
            old.Destroy();
        _nameLabel.Text = names[_number];
        if (_number == 0)
            _page.Put(new Welcome(_server));
        else
            _page.Put(Samples.Find(names[_number])!.Copy());
    }
}
