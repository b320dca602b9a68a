/*
 * Lists a customer's orders for old machines, shows one of them and passes on changes of their
 * status. Both reading handlers look only at machines with the account's customerId, and
 * changeStatus receives that same id. Filters work on the stored records, and oldMachineOf
 * converts a record only for the answer.
 */
import { main, page, refuse } from '../kit';
import { changeStatus, oldMachineOf } from '../world/oldMachines';

export const oldMachineFamily = main({
  'POST /fast/oldMachineOrder/oldMachineOrder/page.nd': ({ world, account, fields }) => {
    const machines = world.oldMachines.filter(
      ({ customerId }) => customerId === account.customerId,
    );
    // A filter that isn't given lets everything through, because a text always includes the empty
    // text. The status must match exactly, the others only in part.
    const matches = machines.filter(
      machine =>
        (!fields.status || machine.status === fields.status) &&
        machine.recycleOrder.includes(fields.recycleOrder ?? '') &&
        machine.custShopInfoName.includes(fields.shopNameOrCode ?? '') &&
        machine.contacts.includes(fields.contacts ?? '') &&
        machine.contactsPhone.includes(fields.contactsPhone ?? ''),
    );
    const { list, totalRows } = page(matches, fields);
    return { list: list.map(oldMachineOf), totalRows };
  },
  'POST /tamselCoupon/updateTamselOldMachineOrderStatus.nd': ({ world, account, fields }) =>
    changeStatus(world, account.customerId, fields.idList, fields.status, fields.dealMethod),
  'GET /tamselCoupon/queryDetail.nd': ({ world, account, fields }) => {
    // The customer is part of the search, so another customer's order is refused in the same way
    // as an unknown one.
    const machine = world.oldMachines.find(
      oldMachine =>
        oldMachine.recycleOrder === fields.recycleOrder &&
        oldMachine.customerId === account.customerId,
    );
    return { data: oldMachineOf(machine ?? refuse('旧机订单不存在')) };
  },
});
