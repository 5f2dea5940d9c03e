/*
 * Puts each sample line into the method of a small component, compiles that in memory against the
 * engine, runs AliveAnalyser over it and compares the number of its findings with the expected
 * one. Nothing of the sample is ever executed.
 */
using System.IO;
using System.Threading.Tasks;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using SharkTide.Analyser;

namespace SharkTide.EngineTests;

public sealed class AnalyserTests
{
    /// <summary>
    /// The type of what is tested decides: the same comparison is refused for a Thing or a
    /// component and allowed for a plain object. Setting null, Alive and OrNone are allowed too.
    /// </summary>
    [Theory]
    [InlineData("if (it == null) { }", 1)]
    [InlineData("if (null != part) { }", 1)]
    [InlineData("if (it is not null) { }", 1)]
    [InlineData("if (it is { } there) { }", 1)]
    [InlineData("it?.Remove(); part ??= Get<Swimmer>();", 2)]
    [InlineData("(any as Thing)?.Remove();", 1)]
    [InlineData("if (it.Alive() && Get<Swimmer>() is { } other) { it.OrNone()?.Remove(); }", 0)]
    [InlineData("if (any == null || any is Thing) { it = null; }", 0)]
    public async Task Tests_for_null_that_miss_removed_objects_are_refused(string line, int refused)
    {
        var code = $$"""
            using SharkTide.Engine;
            class Swimmer : Component { Thing? it; Swimmer? part; object? any; void Try() { {{line}} } }
            """;
        // The engine refers to System.Runtime, while object itself lives in another assembly, so
        // the sample needs both.
        var system = Path.GetDirectoryName(typeof(object).Assembly.Location)!;
        var compilation = CSharpCompilation.Create("Sample",
            [CSharpSyntaxTree.ParseText(code, cancellationToken: TestContext.Current.CancellationToken)],
            [.. new[] { typeof(object).Assembly.Location, typeof(Thing).Assembly.Location, $"{system}/System.Runtime.dll" }
                .Select(static file => MetadataReference.CreateFromFile(file))],
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary,
                nullableContextOptions: NullableContextOptions.Enable));
        // A sample with a mistake in it could yield no findings for the wrong reason, so it must
        // compile first.
        Assert.DoesNotContain(compilation.GetDiagnostics(), static d => d.Severity == DiagnosticSeverity.Error);
        var found = await compilation.WithAnalyzers([new AliveAnalyser()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(refused, found.Length);
    }
}
