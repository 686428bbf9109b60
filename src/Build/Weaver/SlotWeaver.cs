using Mono.Cecil;
using Mono.Cecil.Cil;
using Mono.Cecil.Rocks;

namespace Weaver;

/// <summary>
/// Lets every method of the patchable classes begin with a look at a slot of its own. While the slot is empty the
/// method runs its body; otherwise it first asks <c>Game.PatchSlot</c> whether a patch stands in for it.
/// </summary>
/// <remarks>
/// What a method becomes:
/// <code>
/// if (PatchSlots.slot != null)
/// {
///     var values = new object[] { this, argument, null };
///     if (PatchSlot.Call(PatchSlots.slot, values))
///         return (Result)values[2];
/// }
/// … its body …
/// </code>
/// The block stands behind the body, so that the usual way has no jump. A constructor looks only once its base has
/// been constructed; it still reads its slot first, as that is how slots are found.
/// </remarks>
public sealed class SlotWeaver
{
    private const string Namespace = "Game";
    private const string Owner = "PatchSlot";

    /// <summary>Bodies of up to so many bytes are built into their callers; with a slot they would seem too long for that.</summary>
    private const int InlinedSize = 32;

    private readonly ModuleDefinition module;
    private readonly TypeReference slotType;
    private readonly MethodReference call;
    private readonly TypeDefinition slots;

    private SlotWeaver(ModuleDefinition module)
    {
        this.module = module;
        slotType = module.GetType(Namespace, Owner) ?? FindInReference();
        call = new MethodReference("Call", module.TypeSystem.Boolean, slotType)
        {
            Parameters = { new ParameterDefinition(slotType), new ParameterDefinition(new ArrayType(module.TypeSystem.Object)) },
        };
        slots = new TypeDefinition(
            Namespace, "PatchSlots", TypeAttributes.Abstract | TypeAttributes.Sealed | TypeAttributes.BeforeFieldInit, module.TypeSystem.Object);
    }

    /// <summary>Writes a copy of an assembly, and of its symbols, whose patchable classes have slots.</summary>
    public static void Weave(string compiled, PatchableClasses classes, string woven)
    {
        using var module = ModuleDefinition.ReadModule(compiled, new ReaderParameters { ReadSymbols = true, InMemory = true });
        var weaver = new SlotWeaver(module);
        foreach (var type in module.GetTypes().Where(t => CanHaveSlots(t) && classes.Include(t)).ToList())
        {
            foreach (var method in type.Methods.Where(CanHaveSlot))
                weaver.AddSlot(method);
        }

        module.Types.Add(weaver.slots);
        Directory.CreateDirectory(Path.GetDirectoryName(woven)!);
        module.Write(woven, new WriterParameters { WriteSymbols = true, DeterministicMvid = true });
    }

    private static bool CanHaveSlots(TypeDefinition type) =>
        type is { IsClass: true, IsValueType: false, HasGenericParameters: false } && !IsMadeByCompiler(type);

    private static bool IsMadeByCompiler(TypeDefinition type) =>
        type.Name[0] == '<' || type.DeclaringType is { } outer && IsMadeByCompiler(outer);

    /// <summary>A script can neither name a generic method nor hold what lives on the stack alone.</summary>
    private static bool CanHaveSlot(MethodDefinition method) =>
        method is { HasBody: true, HasGenericParameters: false } && method.Name[0] != '<' && method.Name != ".cctor" &&
        !Plain(method.ReturnType).IsByReference && !LivesOnStack(method.ReturnType) && !method.Parameters.Any(static p => LivesOnStack(p.ParameterType));

    private static bool LivesOnStack(TypeReference type)
    {
        var plain = Plain(type).GetElementType();
        return type.IsPointer || type.IsFunctionPointer || plain.Namespace == "System" && plain.Name is "Span`1" or "ReadOnlySpan`1" ||
            plain is TypeDefinition own && own.CustomAttributes.Any(static a => a.AttributeType.Name == "IsByRefLikeAttribute");
    }

    /// <summary>A type without what the compiler notes about its use, as for parameters marked "in".</summary>
    private static TypeReference Plain(TypeReference type) => type is IModifierType marked ? Plain(marked.ElementType) : type;

    private TypeReference FindInReference() =>
        module.AssemblyReferences.FirstOrDefault(static r => r.Name == Namespace) is { } reference
            ? new TypeReference(Namespace, Owner, module, reference)
            : throw new WeaverException($"{module.Name}: error: Neither it nor a reference has the class {Namespace}.{Owner}.");

    private void AddSlot(MethodDefinition method)
    {
        if (method.Body.CodeSize <= InlinedSize && !method.NoInlining)
            method.AggressiveInlining = true;
        var code = method.Body.Instructions;
        var start = method.IsConstructor ? AfterBase(method) : 0;
        var slot = new FieldDefinition(
            $"{method.DeclaringType.FullName}.{method.Name}#{slots.Fields.Count}", FieldAttributes.Static | FieldAttributes.Assembly, slotType);
        slots.Fields.Add(slot);

        var body = code[start];
        var patched = Ask(method, slot, body);
        foreach (var handler in method.Body.ExceptionHandlers)
            handler.HandlerEnd ??= patched[0];
        foreach (var instruction in patched)
            code.Add(instruction);

        var first = code[0];
        code.Insert(start, Instruction.Create(OpCodes.Brtrue, patched[0]));
        code.Insert(start, Instruction.Create(OpCodes.Ldsfld, slot));
        if (start > 0)
        {
            code.Insert(0, Instruction.Create(OpCodes.Pop));
            code.Insert(0, Instruction.Create(OpCodes.Ldsfld, slot));
        }

        ShowAsBeginning(method, first, code[0], patched[0]);
        method.Body.OptimizeMacros();
    }

    /// <summary>Where the own code of a constructor begins, behind the call of another constructor.</summary>
    private static int AfterBase(MethodDefinition constructor)
    {
        var type = constructor.DeclaringType;
        var code = constructor.Body.Instructions;
        for (var i = 0; i < code.Count; i++)
        {
            if (code[i].OpCode == OpCodes.Call && code[i].Operand is MethodReference { Name: ".ctor" } called &&
                (called.DeclaringType.FullName == type.BaseType.FullName || called.DeclaringType == type))
            {
                return i + 1;
            }
        }

        throw new WeaverException($"{constructor.FullName}: error: It constructs no base.");
    }

    private List<Instruction> Ask(MethodDefinition method, FieldDefinition slot, Instruction body)
    {
        var arguments = method.HasThis ? [method.Body.ThisParameter, .. method.Parameters] : method.Parameters.ToList();
        var result = Plain(method.ReturnType);
        var hasResult = result.MetadataType != MetadataType.Void;
        var values = new VariableDefinition(new ArrayType(module.TypeSystem.Object));
        method.Body.Variables.Add(values);

        List<Instruction> code =
        [
            Instruction.Create(OpCodes.Ldc_I4, arguments.Count + (hasResult ? 1 : 0)),
            Instruction.Create(OpCodes.Newarr, module.TypeSystem.Object),
            Instruction.Create(OpCodes.Stloc, values),
        ];
        foreach (var (i, argument) in arguments.Index())
        {
            code.Add(Instruction.Create(OpCodes.Ldloc, values));
            code.Add(Instruction.Create(OpCodes.Ldc_I4, i));
            code.Add(Instruction.Create(OpCodes.Ldarg, argument));
            var type = Plain(argument.ParameterType);
            if (type is ByReferenceType reference)
                code.Add(Instruction.Create(OpCodes.Ldobj, type = reference.ElementType));
            code.Add(Instruction.Create(OpCodes.Box, type));
            code.Add(Instruction.Create(OpCodes.Stelem_Ref));
        }

        code.Add(Instruction.Create(OpCodes.Ldsfld, slot));
        code.Add(Instruction.Create(OpCodes.Ldloc, values));
        code.Add(Instruction.Create(OpCodes.Call, call));
        code.Add(Instruction.Create(OpCodes.Brfalse, body));
        foreach (var (i, argument) in arguments.Index())
        {
            if (argument.IsIn || Plain(argument.ParameterType) is not ByReferenceType { ElementType: var type })
                continue;
            code.Add(Instruction.Create(OpCodes.Ldarg, argument));
            Take(i, type);
            code.Add(Instruction.Create(OpCodes.Stobj, type));
        }

        if (hasResult)
            Take(arguments.Count, result);
        code.Add(Instruction.Create(OpCodes.Ret));
        return code;

        void Take(int index, TypeReference type)
        {
            code.Add(Instruction.Create(OpCodes.Ldloc, values));
            code.Add(Instruction.Create(OpCodes.Ldc_I4, index));
            code.Add(Instruction.Create(OpCodes.Ldelem_Ref));
            code.Add(Instruction.Create(OpCodes.Unbox_Any, type));
        }
    }

    /// <summary>Debuggers and stack traces take the added code for the line with which the method begins.</summary>
    private static void ShowAsBeginning(MethodDefinition method, Instruction oldFirst, Instruction first, Instruction patched)
    {
        var points = method.DebugInformation.SequencePoints;
        if (points.Count == 0 || points[0].Offset != oldFirst.Offset)
            return;
        var beginning = points[0];
        points[0] = At(first);
        points.Add(At(patched));

        SequencePoint At(Instruction instruction) => new(instruction, beginning.Document)
        {
            StartLine = beginning.StartLine,
            StartColumn = beginning.StartColumn,
            EndLine = beginning.EndLine,
            EndColumn = beginning.EndColumn,
        };
    }
}
