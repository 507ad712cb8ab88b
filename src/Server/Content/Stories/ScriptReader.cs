using System.Globalization;
using System.Text.RegularExpressions;
using static Tarvo.Data.Master.StorySceneEffectMaster;
using static Tarvo.Data.Master.StorySceneMaster;

namespace Tarvo.Server.Content;

/// <summary>
/// Makes the rows of a story from its script. The first line has the words of the land, followed by the music. The other lines are:
/// <list type="bullet">
/// <item>"name(Feeling)：words": a hero, a monster or ぷくり enters the stage and speaks. Without words they only act.</item>
/// <item>"――words": narration. Without words the story goes on by itself.</item>
/// <item>"[shake 600, sound rumble]": directions for the next line; see <see cref="StageDirection"/>.</item>
/// <item>"？answer": begins a branch of a choice, and "？" alone ends the choice. Nobody enters or leaves within a branch.</item>
/// </list>
/// </summary>
sealed partial class ScriptReader
{
    /// <summary>The length of a story's fade-in, in milliseconds. The screen stays black for the first half.</summary>
    const int FadeIn = 600;

    const string MascotName = "ぷくり";
    const string Told = "――";

    /// <summary>With this many people on stage, all of them are shown from further away.</summary>
    const int Crowd = 5;
    const string Answer = "？";

    /// <summary>Places on stage by the number of people, in the order in which they first speak.</summary>
    static readonly string[][] _stagings =
    [
        ["Center"],
        ["Left", "Right"],
        ["Left", "Right", "Center"],
        ["LeftInner", "RightInner", "LeftEnd", "RightEnd"],
        ["LeftCenter", "RightCenter", "Center", "LeftEnd", "RightEnd"],
    ];

    /// <summary>For a monster that stretches its head out and speaks first: nobody stands in front of its face.</summary>
    static readonly string[] _besideStretchedHead = ["Left", "RightCenter", "Center", "RightEnd"];

    readonly Tables _tables;
    readonly string _story;
    readonly List<string> _cast;
    readonly string[] _places;
    readonly string[] _bodies = ["", "", "", "", ""];
    StageDirection _next = new();
    int _rows;
    int _branch;

    ScriptReader(Tables tables, string story, string[] lines)
    {
        (_tables, _story) = (tables, story);
        _cast =
        [
            .. lines.Select(line => Speech().Match(line)).Where(match => match.Success).Select(match => match.Groups[1].Value).Distinct(),
        ];
        _places =
            _cast is [var first, _, _, _] && StretchesHeadOut(first)
                ? _besideStretchedHead
                : _stagings[Math.Clamp(_cast.Count, 1, _stagings.Length) - 1];
    }

    /// <exception cref="FormatException">A line can't be parsed.</exception>
    public static void AddScenes(Tables tables, string story, string script)
    {
        var lines = script.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var reader = new ScriptReader(tables, story, lines);
        var (place, music) = lines[0].Split(' ') is [_, .., var last]
            ? (lines[0][..^last.Length], last)
            : throw new FormatException(lines[0]);
        reader._next.Read($"place {place.TrimEnd()}, music {music}");
        for (var i = 1; i < lines.Length; i++)
            reader.Read(lines[i], lines.Skip(i));

        // The last row is never shown: it only ends the story.
        reader.AddRow();
    }

    /// <param name="rest">The script from this line on.</param>
    void Read(string line, IEnumerable<string> rest)
    {
        if (line is ['[', .. var directions, ']'])
            _next.Read(directions);
        else if (line == Answer)
            (_next.Choice, _branch) = (ChoiceKindEnum.End, 0);
        else if (IsAnswer(line))
        {
            if (_branch == 0)
                AddChoice(rest.TakeWhile(later => later != Answer).Where(IsAnswer));
            _next.Branch = ++_branch;
        }
        else if (line.StartsWith(Told, StringComparison.Ordinal))
        {
            _next.Box = TextBoxKindEnum.Narration;
            AddRow(line[Told.Length..]);
        }
        else if (Speech().Match(line) is { Success: true, Groups: var said })
            AddSpeech(said[1].Value, said[2].Value, said[3].Value);
        else
            throw new FormatException($"Nobody says: {line}");
    }

    static bool IsAnswer(string line) => line.StartsWith(Answer, StringComparison.Ordinal);

    void AddChoice(IEnumerable<string> answers)
    {
        _next.Choice = ChoiceKindEnum.Start;
        AddRow();
        AddRow(string.Join('\n', answers.Select((answer, index) => $"{answer[Answer.Length..]}/{index + 1}")), "あなた");
    }

    void AddSpeech(string name, string feeling, string words)
    {
        var slot = _cast.IndexOf(name) % _places.Length;
        // Figures on the right look to the left, and show their feelings on that side.
        var isMirrored = _places[slot].StartsWith("Right", StringComparison.Ordinal);
        var body = (isMirrored ? "R:" : "") + BodyOf(name);
        if (_bodies[slot] != body)
        {
            (_bodies[slot], _next.Position) = (body, _places[slot]);
            if (!_next.Has(CommandKeyEnum.SlideIn))
                _next.Command(TargetKindEnum.Body, CommandKeyEnum.FadeIn, CommandValueEnum.White);
        }
        // The mascot is smaller than people, and hovers.
        if ((name == MascotName || _cast.Count >= Crowd) && _next.Perspective == PerspectiveEnum.None)
            _next.Read("far");
        if (feeling.Length > 0)
        {
            var side = isMirrored != StretchesHeadOut(name) ? "R" : "";
            _next.Command(TargetKindEnum.Body, CommandKeyEnum.EmotIcon, Enum.Parse<CommandValueEnum>(feeling + side));
        }
        var leaves = _next.Leaves;
        AddRow(words, name, slot + 1);
        if (leaves)
            _bodies[slot] = "";
    }

    void AddRow(string words = "", string speaker = "", int body = 0)
    {
        var (row, code) = (_next, Codes.Step(_story, ++_rows));
        _next = new();
        // If the script has no transition, add a short one. The client's own would keep the screen black for a second of the first line.
        if (
            _rows == 1
            && !row.Commands.Exists(static command => command.Key is CommandKeyEnum.TransitionIn or CommandKeyEnum.TransitionOut)
        )
            row.Command(TargetKindEnum.Screen, CommandKeyEnum.TransitionIn, CommandValueEnum.None, FadeIn);
        if (row.ClearsStage)
            for (var slot = 0; slot < _bodies.Length; slot++)
                _bodies[slot] = slot == body - 1 ? _bodies[slot] : "";
        _tables.Add(
            new StorySceneMaster
            {
                Id = _tables.Next<StorySceneMaster>(),
                Code = code,
                StoryCode = _story,
                LineNum = _rows,
                Body1 = _bodies[0],
                Body2 = _bodies[1],
                Body3 = _bodies[2],
                Body4 = _bodies[3],
                Body5 = _bodies[4],
                SpeakerBodyNumber = body,
                SpeakerName = speaker,
                Message = words,
                ActionBody = body,
                BodyPosition = row.Position,
                Perspective = row.Perspective,
                TextBoxKind = row.Box,
                ChoiceKind = row.Choice,
                BranchNumber = row.Branch,
                BgAssetName = row.Place,
                StillAssetName = row.Still,
                MovieAssetName = row.Film,
                BgmAssetName = row.Music,
                SeAssetNamesText = string.Join(',', row.Sounds),
                VoiceAssetName = row.Voice,
            }
        );
        foreach (var (index, (target, key, value, time)) in row.Commands.Index())
            _tables.Add(
                new StorySceneEffectMaster((int)target, (int)key, value, time)
                {
                    Id = _tables.Next<StorySceneEffectMaster>(),
                    Code = string.Create(CultureInfo.InvariantCulture, $"{code}_{index + 1}"),
                    StorySceneCode = code,
                }
            );
    }

    /// <summary>Whether a monster stretches its head out. Its feelings appear behind the head, since its face is in front.</summary>
    static bool StretchesHeadOut(string name) =>
        Monsters.All.FirstOrDefault(monster => monster.Name == name)?.Look == Art.CreatureKind.WaveSerpent;

    static string BodyOf(string name)
    {
        var hero = Heroes.All.Index().FirstOrDefault(entry => entry.Item.Name == name, (-1, null!)).Index;
        var monster = Monsters.All.Index().FirstOrDefault(entry => entry.Item.Name == name, (-1, null!)).Index;
        return name == MascotName ? TaleContent.Mascot
            : hero >= 0 ? $"unit_sd_{Codes.Unit(hero + 1)}_Control"
            : monster >= 0 ? $"enemy_sd_{Codes.Enemy(monster + 1)}_Control"
            : throw new FormatException($"Nobody is called {name}.");
    }

    [GeneratedRegex(@"^([^：(―？\[]+)(?:\((\w+)\))?：(.*)$")]
    private static partial Regex Speech();
}
