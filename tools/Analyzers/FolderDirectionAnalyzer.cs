using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Tarvo.Analyzers;

/// <summary>
/// Each folder of the client uses only those below it. Namespaces can't tell, so this goes by the files' paths. It runs only in builds
/// that are given the list of the uses that still break the rule; a line of that list that is no longer true has to go.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FolderDirectionAnalyzer : DiagnosticAnalyzer
{
    const string ListName = "folder-exceptions.txt";
    const string Top = "App";

    /// <summary>From the bottom up. All other folders lie side by side between these and the top.</summary>
    static readonly string[] _layers = ["Shared", "Net", "Player", "Ui", "Features/Rewards"];

    /// <summary>The maps of events and contests are quest maps, all maps open the dialogs of quests, and events hold contests.</summary>
    static readonly (string From, string To)[] _sideways =
    [
        ("Features/Quests", "Features/QuestDialogs"),
        ("Features/Events", "Features/QuestDialogs"),
        ("Features/Events", "Features/Quests"),
        ("Features/Contents", "Features/QuestDialogs"),
        ("Features/Contents", "Features/Quests"),
        ("Features/Contents", "Features/Events"),
    ];

    static readonly DiagnosticDescriptor _wrongWay = Rule(
        "TARVO001",
        "A folder uses one that isn't below it",
        "'{0}': {1} may not use {2}"
    );
    static readonly DiagnosticDescriptor _mended = Rule("TARVO002", "An exception is no longer needed", "Take '{0}' out of " + ListName);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(_wrongWay, _mended);

    static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(id, title, message, "Design", DiagnosticSeverity.Error, true, customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(Start);
    }

    static void Start(CompilationStartAnalysisContext start)
    {
        if (start.Options.AdditionalFiles.FirstOrDefault(file => Path.GetFileName(file.Path) == ListName) is not { } list)
            return;
        var root = list.Path.Substring(0, list.Path.Length - ListName.Length);
        var known = list.GetText(start.CancellationToken)!
            .Lines.Select(line => line.ToString())
            .Where(line => line.Length > 0 && line[0] != '#')
            .ToList();
        var found = new ConcurrentDictionary<string, Diagnostic>();
        start.RegisterSyntaxNodeAction(Look, SyntaxKind.IdentifierName, SyntaxKind.GenericName);
        start.RegisterCompilationEndAction(end =>
        {
            foreach (var use in found.Keys.Except(known))
                end.ReportDiagnostic(found[use]);
            foreach (var use in known.Except(found.Keys))
                end.ReportDiagnostic(Diagnostic.Create(_mended, Location.None, use));
        });

        void Look(SyntaxNodeAnalysisContext context)
        {
            var file = PathOf(context.Node.SyntaxTree);
            if (FolderOf(file) is not { } from || context.Node is IdentifierNameSyntax { IsVar: true })
                return;
            var type = context.SemanticModel.GetSymbolInfo(context.Node, context.CancellationToken).Symbol switch
            {
                INamedTypeSymbol named => named,
                // These are used without their type being named.
                { IsStatic: true } member => member.ContainingType,
                IMethodSymbol { IsExtensionMethod: true } extension => extension.ContainingType,
                _ => null,
            };
            while (type?.ContainingType is { } outer)
                type = outer;
            var homes = type?.Locations.Select(place => FolderOf(PathOf(place.SourceTree))).OfType<string>().ToList();
            if (homes is not { Count: > 0 } || homes.Exists(home => MayUse(from, home)))
                return;
            var use = $"{file} -> {type!.Name}";
            found.TryAdd(use, Diagnostic.Create(_wrongWay, context.Node.GetLocation(), use, from, homes[0]));
        }

        string PathOf(SyntaxTree? tree) =>
            tree?.FilePath.StartsWith(root, StringComparison.Ordinal) == true
                ? tree.FilePath.Substring(root.Length).Replace('\\', '/')
                : "";
    }

    static string? FolderOf(string path)
    {
        var steps = path.Split('/');
        var depth = steps[0] == "Features" ? 2 : 1;
        return steps.Length > depth ? string.Join("/", steps.Take(depth)) : null;
    }

    static bool MayUse(string from, string to) => from == to || HeightOf(to) < HeightOf(from) || _sideways.Contains((from, to));

    static int HeightOf(string folder) =>
        folder == Top ? _layers.Length + 1
        : _layers.Contains(folder) ? Array.IndexOf(_layers, folder)
        : _layers.Length;
}
